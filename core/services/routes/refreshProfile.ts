export interface RefreshProfile {
  /** Reloads the previous screen after something was saved. */
  refreshProfile?: () => unknown;
}
