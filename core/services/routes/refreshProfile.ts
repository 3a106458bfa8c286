export interface RefreshProfile {
  /** Loads the opener's page anew, after something was saved. */
  refreshProfile?: () => unknown;
}
