namespace World;

/// <summary>Who may sign in. The password itself is kept nowhere.</summary>
public sealed class Account
{
    public string Name = "";

    /// <summary>From 1, in the order of their making.</summary>
    public int Number;
    public byte[] Salt = [];
    public byte[] PasswordHash = [];
}
