namespace Game;

public partial class UGUI_PvPBattleUI
{
    /// <summary>Which games the lobby offers.</summary>
    public enum TypeEnter
    {
        Enter_None = -1,

        /// <summary>Those against players.</summary>
        PvPEnter = 0,

        /// <summary>Those that a team of players fights together.</summary>
        PvEEnter = 1,
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        public TypeEnter mEnterType = TypeEnter.Enter_None;
    }
}
