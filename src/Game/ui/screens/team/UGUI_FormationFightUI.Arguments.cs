using ClientCore;
using Engine;

namespace Game;

// The battle that the team is chosen for.
public partial class UGUI_FormationFightUI
{
    /// <summary>Which heroes may enter.</summary>
    public static ActivityDungeon.Type activityDungeonType { get => Now.Heroes; set => Now.Heroes = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public ActivityDungeon.Type Heroes;
    }
}
