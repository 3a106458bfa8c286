/**
 * What the last step of several sends. The first step makes it and hands it on: whoever goes back meanwhile and comes to the
 * last step again finds it resting, so that a corrected draft doesn't arrive beside the first one.
 */
export class OutgoingDraft {
  private running?: Promise<boolean>;

  /** `task` gives nothing when the draft wasn't accepted. */
  send<A>(task: Promise<A | undefined>): Promise<A | undefined> {
    const own = task.then((response) => response !== undefined).finally(() => {
      if (this.running === own) this.running = undefined;
    });
    this.running = own;
    return task;
  }

  /** For the step that opens. True when the draft was on its way, and has arrived. */
  async waitForSending(onSending: (isStillSending: boolean) => void): Promise<boolean> {
    if (!this.running) return false;
    onSending(true);
    const hasArrived = await this.running;
    onSending(false);
    return hasArrived;
  }
}
