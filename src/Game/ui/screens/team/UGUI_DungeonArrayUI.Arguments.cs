namespace Game;

// What the team is chosen for.
public partial class UGUI_DungeonArrayUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>What the team is put together for.</summary>
        public Errand Errand = new StageErrand();
    }
}
