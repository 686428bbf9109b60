/*
 * Carries a finished read or request from its task to WebRequest.Finish.
 */
namespace Engine;

internal sealed record WebResponse(byte[] Bytes, WebError Error = WebError.None, string ErrorText = "");
