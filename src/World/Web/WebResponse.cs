/*
 * Carries what WebInterface found to WebServer, which writes status, type and length into the
 * head; as text and JSON are UTF-8 bytes by then, that length counts bytes and not characters.
 */
using System.Text;

namespace World;

/// <summary>What the web interface gives back.</summary>
public sealed record WebResponse(byte[] Body, string Type = "text/plain; charset=utf-8", int Status = 200)
{
    public static WebResponse NotFound { get; } = new([], Status: 404);

    public static WebResponse Forbidden { get; } = new([], Status: 403);

    public string Text => Encoding.UTF8.GetString(Body);

    public static WebResponse Plain(string text) => new(Encoding.UTF8.GetBytes(text));

    public static WebResponse Json(object value) =>
        new(System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(value), "application/json; charset=utf-8");
}
