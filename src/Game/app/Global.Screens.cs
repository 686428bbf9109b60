using Engine;

namespace Game;

/// <summary>What many parts of the running game share.</summary>
public static partial class Global
{
    /// <summary>The screen that the way back leads to.</summary>
    public static string mCurrentMainUI { get => Screens.CurrentMainUI; set => Screens.CurrentMainUI = value; }

    public static LoadUIType MainUILoadUIType { get => Screens.MainUILoadUIType; set => Screens.MainUILoadUIType = value; }

    /// <summary>The sign-in screen shows its scene.</summary>
    public static bool showLoginScene { get => Screens.ShowLoginScene; set => Screens.ShowLoginScene = value; }

    private static ScreenValues Screens => Runtime.Current.Single<ScreenValues>();

    private sealed class ScreenValues
    {
        public string CurrentMainUI = "MainUI";
        public LoadUIType MainUILoadUIType = LoadUIType.LT_3D;
        public bool ShowLoginScene = true;
    }
}
