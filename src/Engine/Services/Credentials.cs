using System.Text;

namespace Engine;

/// <summary>
/// Secrets by key, such as a remembered sign-in, in a file that only its owner can read. Nobody can make them again: while the
/// file is damaged or can't be read, it stays as it is, and whoever asks gets the exception that says why.
/// </summary>
public sealed class Credentials
{
    private const string File = "credentials.json";

    private readonly DataFolder folder = Runtime.Current.Single<DataFolder>();

    /// <summary>The secret of a key, or none.</summary>
    public string? Find(string key) => Read() is var secrets && secrets.Has(key) ? secrets[key].Text : null;

    /// <summary>Remembers a secret at once.</summary>
    public void Set(string key, string secret)
    {
        var secrets = Read();
        secrets[key] = secret;
        Write(secrets);
    }

    public void Delete(string key)
    {
        var secrets = Read();
        if (secrets.Remove(key))
            Write(secrets);
    }

    private Json Read() => folder.ReadObject(File);

    private void Write(Json secrets) => DataFolder.WriteWhole(
        folder.PathOf(File), Encoding.UTF8.GetBytes(secrets.ToString()), UnixFileMode.UserRead | UnixFileMode.UserWrite);
}
