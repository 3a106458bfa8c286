/*
 * These lines are inserted into `onCreate` in the generated file MainApplication.kt. They correct two problems of OkHttp,
 * Android's network library:
 *
 * - If the connection breaks before the response to a POST request arrives, OkHttp sends the request again without telling the
 *   app. A comment or an order would then exist twice. With this change, the request fails instead, and the app checks what
 *   the service has stored (see `idempotentCreate`). OkHttp still repeats a request in two cases: if it fails before it was sent
 *   completely, or within 100 ms after that. In the second case, the service had probably closed the connection before the
 *   request arrived.
 * - If the phone loses its connection without an error, for example in a lift, OkHttp continues to use this connection for
 *   minutes, and each request fails. OkHttp only replaces the connection after a read timeout, which React Native turns off.
 *   So set a read timeout for GET requests. It must be shorter than the app's own timeout (`STALL_TIMEOUT_MS` in
 *   `core/api/clientHttp.ts`). POST requests may take longer, so they have no read timeout. Instead, when the app cancels a
 *   POST request, all connections that no other request uses are closed.
 */

import com.facebook.react.modules.network.NetworkingModule
import okhttp3.Call
import okhttp3.ConnectionPool
import okhttp3.EventListener
import okhttp3.RequestBody
import okio.BufferedSink
import java.io.IOException
import java.util.concurrent.TimeUnit

val connections = ConnectionPool()
val closeAfterTimeout = object : EventListener() {
  override fun callFailed(call: Call, ioe: IOException) {
    if (call.isCanceled() && call.request().body != null) connections.evictAll()
  }
}
NetworkingModule.setCustomClientBuilder { client ->
  client.connectionPool(connections).eventListener(closeAfterTimeout).addInterceptor { chain ->
    val request = chain.request()
    val body = request.body ?: return@addInterceptor chain.withReadTimeout(14, TimeUnit.SECONDS).proceed(request)
    val singleBody = object : RequestBody() {
      var sentAt = 0L
      override fun contentType() = body.contentType()
      override fun contentLength() = body.contentLength()
      override fun writeTo(sink: BufferedSink) {
        body.writeTo(sink)
        sentAt = System.nanoTime()
      }
      override fun isOneShot() = sentAt != 0L && System.nanoTime() - sentAt > 100_000_000
    }
    chain.proceed(request.newBuilder().method(request.method, singleBody).build())
  }
}
