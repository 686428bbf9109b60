namespace World;

/// <summary>Who may sign in. The password itself is kept nowhere.</summary>
public sealed class Account
{
    public string Name = "";
    public byte[] Salt = [];
    public byte[] PasswordHash = [];
}
