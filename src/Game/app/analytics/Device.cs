/*
 * Gathers facts about the hardware, the display and the surrounding program, together with the
 * game's version and sign-in state, into one JSON object. The surrounding program is reached
 * through NtModule, and may be absent.
 */
using Engine;

namespace Game;

/// <summary>Describes the machine to the servers.</summary>
public static class Device
{
    /// <summary>A JSON text that goes along with signing in.</summary>
    public static string getDeviceDescription()
    {
        var machine = Runtime.Current.Single<Machine>();
        var display = Runtime.Current.Single<Display>();
        // Without a host, the channel, operator, network and application id become empty texts
        // instead of failing.
        var host = NtModule.Instance;
        // The platform becomes a number by an exact match of its name: "Android" gives 1 and "iOS"
        // 0, while any other text, even "android", gives -1.
        return Json.Object(
            ("PlatformID", machine.Platform switch { "Android" => 1, "iOS" => 0, _ => -1 }),
            ("Platform", machine.Platform),
            ("RegisterChannel", host?.registerChannel() ?? ""),
            ("TelecomOper", host?.telecomOper() ?? ""),
            ("Network", host?.networkType() ?? ""),
            ("ClientVersion", Global.version),
            ("SystemSoftware", machine.System),
            ("SystemHardware", machine.Model),
            ("ScreenWidth", display.Width),
            ("ScreenHeight", display.Height),
            ("Density", machine.DotsPerInch),
            ("CpuHardware", machine.Processor),
            ("Memory", machine.MemoryMegabytes),
            ("GLRender", machine.GraphicsVendor),
            ("GLVersion", machine.GraphicsVersion),
            ("DeviceId", machine.Identifier),
            ("GraphicsMemory", machine.GraphicsMegabytes),
            ("AppID", getAppID(Global.platform)),
            ("AuthType", (int)Global.authType),
            ("FBUserId", Global.fbUserId)).ToString();
    }

    /// <summary>The application's id with that channel.</summary>
    public static string getAppID(string platform) => NtModule.Instance?.getAppID(platform) ?? "";
}
