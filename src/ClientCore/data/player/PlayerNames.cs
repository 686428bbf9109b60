using System.Text;

namespace ClientCore;

/// <summary>The rules for names that others see.</summary>
public static class PlayerNames
{
    private const int LongestInBytes = 48;
    private const int Shortest = 3;
    private const int Longest = 16;

    /// <summary>How long a name looks: ideographs count twice.</summary>
    public static int LengthOf(string name) => name.Sum(static c => c is >= '\u4e00' and <= '\u9fff' ? 2 : 1);

    /// <summary>Whether a player or an organization can have it. Chats and invitations use two signs to part names from words.</summary>
    public static bool IsGood(string name) => name.Trim() == name && name.Length > 0
        && Encoding.UTF8.GetByteCount(name) <= LongestInBytes && !name.Any(static c => c is '|' or '/' || char.IsControl(c));

    public static bool HasGoodLength(string name) => LengthOf(name) is >= Shortest and <= Longest;

    /// <summary>Whether a player can have it: one word that is neither too short nor too long.</summary>
    public static bool SuitsPlayer(string name) => IsGood(name) && HasGoodLength(name) && !name.Any(char.IsWhiteSpace);
}
