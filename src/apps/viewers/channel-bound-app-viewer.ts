import { AppInstanceViewer } from './app-instance-viewer.ts';

/** Holds apps that close when the member leaves their channel. */
export abstract class ChannelBoundAppViewer extends AppInstanceViewer {
  override closeAllAppsExceptForChannel(channelName: string | undefined): void {
    for (const app of this.getAllApps()) if (app.channelName !== channelName) app.close();
  }

  override closeChannelBoundApps(channelName: string): void {
    for (const app of this.getAllApps()) if (app.channelName === channelName) app.close();
  }
}
