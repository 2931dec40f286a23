/*
 * Builds a page view whose window, content node and pages all share one size, with a mask on the
 * window.
 */
import { Mask, type NodeProps, PageView, type Piece, ref } from '@/engine';

interface PagesProps extends NodeProps {
  width: number;
  height: number;
  pages: readonly Piece[];
}

/** Pages side by side, one of them in sight; `PagedHelp` turns them. */
export const Pages = ({ name = '_pageView', pages, ...props }: PagesProps): Piece => {
  // `width` and `height` also stay in `props`, so the outer node gets the same size; the names in
  // both refs must match the nodes below.
  const size = { width: props.width, height: props.height };
  return (
    <node name={name} {...props}>
      <PageView view={ref('view')} content={ref('pages')} />
      <node name="view" {...size}>
        <Mask />
        <node name="pages" {...size}>
          {pages.map((page) => (
            <node {...size}>{page}</node>
          ))}
        </node>
      </node>
    </node>
  );
};
