namespace Game;

// What the list of heroes is opened for.
public partial class UGUI_HeroSetFormationUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The list is for the window where heroes are reset: it marks nobody, and nobody is put into a team.</summary>
        public bool resetHero;

        public SetFormationOpenType mOpenType;

        /// <summary>The battle power of the hero who is replaced; 0 for an empty place.</summary>
        public int preCardBattlePoint;
    }
}
