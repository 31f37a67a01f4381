import type { StackFrame } from '#core/native/native-shell.ts';

/** Matches both formats of browsers: "at name (file:line:column)" and "name@file:line:column". */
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
