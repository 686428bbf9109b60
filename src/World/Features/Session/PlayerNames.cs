using System.Text;

namespace World;

/// <summary>The rules for names that others see.</summary>
public static class PlayerNames
{
    private const int LongestInBytes = 48;

    public static bool IsGood(string name) => name.Trim() == name && name.Length > 0
        && Encoding.UTF8.GetByteCount(name) <= LongestInBytes && !name.Any(char.IsControl);
}
