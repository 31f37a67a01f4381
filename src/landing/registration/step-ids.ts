import type { Block, TopLevelStep } from './configuration.ts';

/** Returns the step's id. A conditional step has the id of the step inside it. */
export function stepIdOf(entry: Block | undefined): string {
  if (entry && 'id' in entry && entry.id) return entry.id;
  if (entry?.component !== 'ShowIf' && entry?.component !== 'AbTest') return '';
  return entry.blocks.map(stepIdOf).find(Boolean) ?? '';
}

/** Returns -1 if no step has the id. */
export function findStepIndex(stepId: string, steps: readonly TopLevelStep[]): number {
  return steps.findIndex(step => containsStep(step, stepId));
}

function containsStep(entry: Block, stepId: string): boolean {
  const isContainer = entry.component === 'ShowIf' || entry.component === 'AbTest';
  return (
    (isContainer && entry.blocks.some(block => containsStep(block, stepId))) || ('id' in entry && entry.id === stepId)
  );
}
