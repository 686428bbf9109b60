/*
 * Pairs an answer's bytes with its error, none by default.
 */
namespace Engine;

internal sealed record WebAnswer(byte[] Bytes, WebError Error = WebError.None, string ErrorText = "");
