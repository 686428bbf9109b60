using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What is known of the machine that the game runs on. A host that knows more fills it in.</summary>
public sealed class Machine
{
    private const string IdentifierKey = "Machine";
    private const int Megabyte = 1024 * 1024;

    private readonly Preferences preferences = Runtime.Current.Single<Preferences>();

    /// <summary>A random name that stays the same as long as the game's files do. It tells nothing of the machine.</summary>
    public string Identifier
    {
        get
        {
            if (!preferences.Has(IdentifierKey))
            {
                preferences.Set(IdentifierKey, Guid.NewGuid().ToString("N"));
                preferences.Flush();
            }

            return preferences.Text(IdentifierKey);
        }
    }

    /// <summary>The kind of system in one word.</summary>
    public string Platform { get; } =
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOS" : OperatingSystem.IsLinux() ? "Linux"
            : OperatingSystem.IsAndroid() ? "Android" : OperatingSystem.IsIOS() ? "iOS" : "Other";

    public string System { get; } = RuntimeInformation.OSDescription;

    public string Model { get; set; } = "PC";

    public string Processor { get; set; } = $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores";

    public int MemoryMegabytes { get; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    public float DotsPerInch { get; set; } = 96;

    public string GraphicsVendor { get; set; } = "";

    public string GraphicsVersion { get; set; } = "";

    public int GraphicsMegabytes { get; set; }
}
