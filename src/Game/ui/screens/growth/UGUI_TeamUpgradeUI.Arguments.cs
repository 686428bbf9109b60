using Engine;

namespace Game;

// What the window tells the player of, and when that came.
public partial class UGUI_TeamUpgradeUI
{
    public enum UpgradeType
    {
        None = 0,
        Team = 1,
        Dungeon = 2,
    }

    /// <summary>The level that the player was last told of; −1 before the first.</summary>
    public static int preTeamGrade { get => Now.Grade; set => Now.Grade = value; }

    /// <summary>The game time of the last change of level.</summary>
    public static double preTimeTeamUpgrade { get => Now.Time; set => Now.Time = value; }

    /// <summary>The stamina before that change.</summary>
    public static int preVitality { get => Now.Vitality; set => Now.Vitality = value; }

    /// <summary>For whom the window is open.</summary>
    public static UpgradeType CurrentType { get => Now.Type; set => Now.Type = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public int Grade = -1;
        public double Time;
        public int Vitality;
        public UpgradeType Type;
    }
}
