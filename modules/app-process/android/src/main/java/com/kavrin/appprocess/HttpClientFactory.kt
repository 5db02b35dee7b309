package com.kavrin.appprocess

import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Dispatcher
import okhttp3.Interceptor
import okhttp3.OkHttpClient
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/** By default five: all others would wait, and their time limits do not run meanwhile. */
private const val MAX_CALLS_PER_HOST = 20

/**
 * Makes the clients for all requests of the app's JavaScript. They keep no replies on the phone: the next user could get
 * them. The builder without a context has no cache; it brings the cookie jar and the endless reads that the libraries
 * rely on.
 */
internal object HttpClientFactory : OkHttpClientFactory {
  override fun createNewNetworkModuleClient(): OkHttpClient =
    OkHttpClientProvider.createClientBuilder()
      .dispatcher(Dispatcher().apply { maxRequestsPerHost = MAX_CALLS_PER_HOST })
      .addInterceptor(::sendOnce)
      .build()
}

/**
 * When a connection breaks, OkHttp sends the request again by itself, although the server may have carried it out: an
 * expense would be there twice. These requests fail instead, and the app finds out what has become of them.
 */
private fun sendOnce(chain: Interceptor.Chain): Response {
  val request = chain.request()
  val body = request.body
  if (body == null || request.method !in listOf("POST", "PATCH")) return chain.proceed(request)
  return chain.proceed(request.newBuilder().method(request.method, OneShotBody(body)).build())
}

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}
