using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace World;

/// <summary>Signs accounts in and hands out the identity codes that the game server asks for.</summary>
public sealed class AccountBook(StateFile state)
{
    private const int LongestName = 60;
    private const int SaltLength = 16;

    private readonly byte[] secret = RandomNumberGenerator.GetBytes(SaltLength);
    private readonly Dictionary<string, string> codes = [];
    private readonly ConcurrentDictionary<string, byte[]> salts =
        new(state.KeysOf<Account>().Select(name => KeyValuePair.Create(name, state.Look<Account>(name)!.Salt)));

    /// <summary>Makes a password what <see cref="SignIn(string, PasswordHash)"/> takes. Any thread may call it, so that nobody in the world waits for it.</summary>
    public PasswordHash Hash(string name, string password) =>
        PasswordHash.Of(password, salts.GetValueOrDefault(name) ?? HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(name))[..SaltLength]);

    /// <summary>A name and a password for someone who gives none. Any thread may call it.</summary>
    public (string Name, string Password) InventGuest() =>
        ($"guest{salts.Count + 1}-{RandomNumberGenerator.GetHexString(4, lowercase: true)}", RandomNumberGenerator.GetHexString(16, lowercase: true));

    /// <summary>
    /// An identity code, or null when the sign-in is refused. The first sign-in with a new name creates the account.
    /// </summary>
    public string? SignIn(string name, PasswordHash password)
    {
        if (name.Trim() != name || name.Length is 0 or > LongestName || name.Any(char.IsControl))
            return null;
        if (state.Look<Account>(name) is not { } account)
        {
            salts[name] = password.Salt;
            state.Put(name, new Account { Name = name, Number = salts.Count, Salt = password.Salt, PasswordHash = password.Hash });
        }
        else if (!CryptographicOperations.FixedTimeEquals(account.PasswordHash, password.Hash))
        {
            return null;
        }
        var code = RandomNumberGenerator.GetHexString(32, lowercase: true);
        codes[code] = name;
        return code;
    }

    /// <summary>The same for those whom nobody waits for.</summary>
    public string? SignIn(string name, string password) => SignIn(name, Hash(name, password));

    /// <summary>An account's number, from 1; 0 when there is none of this name.</summary>
    public int NumberOf(string name) => state.Look<Account>(name)?.Number ?? 0;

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
}
