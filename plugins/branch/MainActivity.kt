/*
 * These methods are inserted into the class in the generated file MainActivity.kt. They tell the library of Branch about every
 * start of the app and every opened link.
 */

import android.content.Intent
import io.branch.rnbranch.RNBranchModule

override fun onStart() {
  super.onStart()
  RNBranchModule.initSession(intent.data, this)
}

override fun onNewIntent(intent: Intent) {
  super.onNewIntent(intent)
  RNBranchModule.onNewIntent(intent)
}
