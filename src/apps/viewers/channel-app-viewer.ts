import { observableRef } from 'mobx';
import type { AppInstance } from '../bridge/app-instance.ts';

/** Holds the apps in the drawer over the chat. */
export class ChannelAppViewer {
  @observableRef accessor apps: readonly AppInstance[] = [];
}
