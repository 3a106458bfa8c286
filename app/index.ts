import { registerRootComponent } from 'expo';

// Before all else: it has Feed's file fetched while the rest is set up.
import './asyncRequire';

import { App } from './App';

registerRootComponent(App);
