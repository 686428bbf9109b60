using Engine;

namespace Game;

/// <summary>The first page of the lobby of real-time battles.</summary>
public sealed partial class UGUI_PvPBattle_MainPage
{
    /// <summary>The difficulty of the boss that the lobby opens with.</summary>
    public static int mPVPteambossLevel { get => Now.BossLevel; set => Now.BossLevel = value; }

    private static Shared Now => Runtime.Current.Single<Shared>();

    private sealed class Shared
    {
        public int BossLevel;
    }
}
