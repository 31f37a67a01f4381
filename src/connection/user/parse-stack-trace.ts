import type { StackFrame } from '#core/native/native-shell.ts';

/** "at name (file:line:column)" in one family of browsers, "name@file:line:column" in the other. */
const STACK_LINE = /^\s*(?:at )?(?:(.*?)(?: \(|@))?([^()@\s]+):(\d+):(\d+)\)?$/;

export function parseStackTrace(stack = ''): StackFrame[] {
  return stack.split('\n').flatMap(line => {
    const [, functionName, fileName, lineNumber, columnNumber] = STACK_LINE.exec(line) ?? [];
    return fileName
      ? [
          {
            functionName: functionName || undefined,
            fileName,
            lineNumber: Number(lineNumber),
            columnNumber: Number(columnNumber),
          },
        ]
      : [];
  });
}
