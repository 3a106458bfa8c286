/**
 * Prevents a form with several steps from being sent twice. If the member goes back during the request and opens the last
 * step again, this step waits for the response. The first step creates this object and passes it to the last step.
 */
export class OutgoingDraft {
  _running?: Promise<boolean>;

  /**
   * Call this with the running request, so that `waitForSending` can wait for it. The request must resolve with `undefined`
   * if the service hasn't accepted the draft.
   */
  send<A>(task: Promise<A | undefined>): Promise<A | undefined> {
    const own = task
      .then((response) => response !== undefined)
      .finally(() => {
        if (this._running === own) this._running = undefined;
      });
    this._running = own;
    return task;
  }

  /**
   * Call this when the last step opens. If a draft is still being sent, shows a spinner until the response arrives, and resolves
   * with true if the draft was accepted. In all other cases, resolves with false.
   */
  async waitForSending(setLoading: (isLoading: boolean) => void): Promise<boolean> {
    if (!this._running) return false;
    setLoading(true);
    const isAccepted = await this._running;
    setLoading(false);
    return isAccepted;
  }
}
