using ClientCore;

namespace Game;

// What the team is chosen for.
public partial class UGUI_DungeonArrayUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        public DungeonArrayType dungeonArrayType;

        /// <summary>The stage that the team is for.</summary>
        public int mDungeonID;

        /// <summary>Which heroes the stage admits.</summary>
        public ActivityDungeon.Type sActivityDungeonType;

        /// <summary>The heroes who bring a bonus in the battle of the guild; none without one.</summary>
        public List<int>? mGuildDungeonMVPHeroIDList;

        /// <summary>The way out leads back to the details of the stage.</summary>
        public bool backToDungeonInfo = true;
    }
}
