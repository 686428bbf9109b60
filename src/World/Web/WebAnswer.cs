/*
 * Pairs the bytes of a body with their content type and HTTP status: text and objects are encoded
 * as UTF-8 with status 200, while the two ready-made refusals have empty bodies.
 */
using System.Text;

namespace World;

/// <summary>What the web interface gives back.</summary>
public sealed record WebAnswer(byte[] Body, string Type = "text/plain; charset=utf-8", int Status = 200)
{
    public static WebAnswer NotFound { get; } = new([], Status: 404);

    public static WebAnswer Forbidden { get; } = new([], Status: 403);

    public string Text => Encoding.UTF8.GetString(Body);

    public static WebAnswer Plain(string text) => new(Encoding.UTF8.GetBytes(text));

    public static WebAnswer Json(object value) =>
        new(System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(value), "application/json; charset=utf-8");
}
