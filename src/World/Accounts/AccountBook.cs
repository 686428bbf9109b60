using System.Security.Cryptography;
using System.Text;

namespace World;

/// <summary>Signs accounts in and hands out the identity codes that the game server asks for.</summary>
public sealed class AccountBook(StateFile state)
{
    private const int Rounds = 100_000;
    private const int LongestName = 60;

    private readonly Dictionary<string, string> codes = [];

    private int Count => state.KeysOf<Account>().Count();

    /// <summary>
    /// An identity code, or null when the sign-in is refused. The first sign-in with a new name creates the account.
    /// </summary>
    public string? SignIn(string name, string password)
    {
        if (name.Trim() != name || name.Length is 0 or > LongestName || name.Any(char.IsControl))
            return null;
        if (state.Look<Account>(name) is not { } account)
        {
            var salt = RandomNumberGenerator.GetBytes(16);
            state.Put(name, new Account { Name = name, Number = Count + 1, Salt = salt, PasswordHash = Hash(password, salt) });
        }
        else if (!CryptographicOperations.FixedTimeEquals(account.PasswordHash, Hash(password, account.Salt)))
        {
            return null;
        }
        var code = RandomNumberGenerator.GetHexString(32, lowercase: true);
        codes[code] = name;
        return code;
    }

    /// <summary>An account's number, from 1; 0 when there is none of this name.</summary>
    public int NumberOf(string name) => state.Look<Account>(name)?.Number ?? 0;

    /// <summary>A new account for someone who gives no name.</summary>
    public (string Name, string Password) MakeGuest()
    {
        var name = $"guest{Count + 1}-{RandomNumberGenerator.GetHexString(4, lowercase: true)}";
        var password = RandomNumberGenerator.GetHexString(16, lowercase: true);
        SignIn(name, password);
        return (name, password);
    }

    /// <summary>The name of the account that an identity code belongs to, or null.</summary>
    public string? AccountOf(string code) => codes.GetValueOrDefault(Unwrap(code));

    /// <summary>The developer's accounts wrap the code: "kestlin", number, code and the device, in Base64.</summary>
    private static string Unwrap(string code)
    {
        var text = new byte[code.Length];
        return Convert.TryFromBase64String(code, text, out var length)
            && Encoding.UTF8.GetString(text, 0, length).Split(':') is ["kestlin", _, var wrapped, ..]
            ? wrapped
            : code;
    }

    private static byte[] Hash(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Rounds, HashAlgorithmName.SHA256, 32);
}
