const isFileField = (target: EventTarget | null) => target instanceof HTMLInputElement && target.type === 'file';

/** Ignores files that are dropped outside of a file input. Some browsers would open them and leave the page. */
export function refuseDroppedFiles(page: Pick<Window, 'addEventListener'>): void {
  const refuse = (event: DragEvent) => {
    const { dataTransfer } = event;
    if (event.defaultPrevented || !dataTransfer?.types.includes('Files') || isFileField(event.target)) return;
    event.preventDefault();
    dataTransfer.dropEffect = 'none';
  };
  page.addEventListener('dragover', refuse);
  page.addEventListener('drop', refuse);
}
