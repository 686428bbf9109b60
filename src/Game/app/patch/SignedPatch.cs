using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>A script with its makers' signature: Base64 of the signature and then the script.</summary>
internal static class SignedPatch
{
    private const int SignatureLength = 384;

    /// <summary>The script, or none when it is not what the owner of the key signed.</summary>
    /// <param name="publicKey">The blob of an RSA key, in Base64.</param>
    public static string? Open(string file, string publicKey)
    {
        var data = Convert.FromBase64String(file);
        if (data.Length < SignatureLength || publicKey.Length == 0)
            return null;
        using var key = new RSACryptoServiceProvider();
        key.ImportCspBlob(Convert.FromBase64String(publicKey));
        var script = data.AsSpan(SignatureLength);
        return key.VerifyData(script, data.AsSpan(0, SignatureLength), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
            ? Encoding.UTF8.GetString(script)
            : null;
    }
}
