using Engine;

namespace Game;

/// <summary>The rewards for coming back every day.</summary>
public sealed partial class UGUI_SignUI
{
    /// <summary>The server's last answer about them.</summary>
    public static string mJsonString { get => Now.Json; set => Now.Json = value; }

    private static Shared Now => Runtime.Current.Single<Shared>();

    private sealed class Shared
    {
        public string Json = "";
    }
}
