import { ipDetectionModule, userDataModule } from '#connection/module.tsx';
import type { ModuleDefinition } from '#core/modules/module-definition.ts';

/** The features, in the order in which their views, entries and services are made known. */
export const appModules: readonly ModuleDefinition[] = [userDataModule, ipDetectionModule];
