const isFileField = (target: EventTarget | null) => target instanceof HTMLInputElement && target.type === 'file';

/** Some browsers leave the client for a file that is dropped on it. Only a field for files should take one. */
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
