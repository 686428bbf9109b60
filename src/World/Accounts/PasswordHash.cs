using System.Security.Cryptography;
using System.Text;

namespace World;

/// <summary>A password as accounts keep it. To make one takes long on purpose.</summary>
public sealed record PasswordHash(byte[] Salt, byte[] Hash)
{
    private const int Rounds = 100_000;

    public static PasswordHash Of(string password, byte[] salt) =>
        new(salt, Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Rounds, HashAlgorithmName.SHA256, 32));
}
