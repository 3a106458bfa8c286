import { registerRootComponent } from 'expo';

// Before all else: it has what screens share fetched while the rest is set up.
import './asyncRequire';

import { App } from './App';

registerRootComponent(App);
