namespace Game;

// What the team is chosen for.
public partial class UGUI_DungeonArrayUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        public Errand Errand = new StageErrand();
    }
}
