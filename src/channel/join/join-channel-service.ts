/** Takes the member into a channel, or says why not. */
export class JoinChannelService {
  async joinChannelByName(_name: string): Promise<boolean> {
    return false;
  }
}
