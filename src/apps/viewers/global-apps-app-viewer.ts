import { observableRef } from 'mobx';
import type { AppInstance } from '../bridge/app-instance.ts';

/** Holds the app that the view of apps and games shows. */
export class GlobalAppsAppViewer {
  @observableRef accessor app: AppInstance | undefined;
}
