using Engine;

namespace Game;

// What an invitation chose before the lobby opens.
public partial class UGUI_PvPBattle_MainPage
{
    /// <summary>The difficulty of the boss that the lobby opens with.</summary>
    public static int mPVPteambossLevel { get => Now.BossLevel; set => Now.BossLevel = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int BossLevel;
    }
}
