using System.Text;
using Sign = System.Text.Rune;
using static System.Globalization.UnicodeCategory;

namespace ClientCore;

/// <summary>The rules for names that others see.</summary>
public static class PlayerNames
{
    private const int LongestInBytes = 48;
    private const int Shortest = 3;
    private const int Longest = 16;

    /// <summary>How long a name looks: ideographs count twice.</summary>
    public static int LengthOf(string name) => name.Sum(static c => c is >= '\u4e00' and <= '\u9fff' ? 2 : 1);

    /// <summary>
    /// Whether a player or an organization can have it. Chats and invitations use two signs to part names from words, and what
    /// nobody sees would let two names look the same.
    /// </summary>
    public static bool IsGood(string name) => name.Trim() == name && name.Length > 0 && Encoding.UTF8.GetByteCount(name) <= LongestInBytes
        && name.EnumerateRunes().All(static sign => sign.Value is not ('|' or '/') && IsClear(sign));

    public static bool HasGoodLength(string name) => LengthOf(name) is >= Shortest and <= Longest;

    /// <summary>Whether a player can have it: one word that is neither too short nor too long.</summary>
    public static bool SuitsPlayer(string name) => IsGood(name) && HasGoodLength(name) && !name.Any(char.IsWhiteSpace);

    private static bool IsClear(Sign sign) => sign != Sign.ReplacementChar && !IsUnseen(sign.Value)
        && Sign.GetUnicodeCategory(sign) is not (Control or Format or LineSeparator or ParagraphSeparator or PrivateUse or OtherNotAssigned);

    /// <summary>Letters, marks and a symbol that have no look, and accents by themselves: each letter with one is a letter of its own.</summary>
    private static bool IsUnseen(int sign) => sign is (>= 0x300 and <= 0x36F) or 0x115F or 0x1160 or 0x17B4 or 0x17B5 or (>= 0x180B and <= 0x180F)
        or 0x2800 or 0x3164 or (>= 0xFE00 and <= 0xFE0F) or 0xFFA0 or (>= 0xE0100 and <= 0xE01EF);
}
