import { Component, component } from '@/engine';

/** Marks a scroll view that also follows what the `ScrollViewIn` of a list within it passes on. */
@component('ScrollViewOut')
export class ScrollViewOut extends Component {
  static readonly once = true;
}
