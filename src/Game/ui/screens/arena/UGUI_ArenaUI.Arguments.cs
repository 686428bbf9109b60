namespace Game;

public sealed partial class UGUI_ArenaUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The window shows how a fight ended, over the place where it was fought.</summary>
        public bool mArenaFinishUI;
    }
}
