/** Shows a control of the page that lets the developer pick a file; it goes with the choice. */
export function pickTextFile(picked: (file: File) => void): void {
  const input = document.createElement('input');
  input.type = 'file';
  Object.assign(input.style, { position: 'fixed', left: '0', top: '0', zIndex: '1' });
  input.onchange = () => {
    input.remove();
    const file = input.files?.[0];
    if (file) picked(file);
  };
  document.body.append(input);
}
