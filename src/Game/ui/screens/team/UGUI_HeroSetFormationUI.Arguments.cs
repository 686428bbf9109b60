using Engine;

namespace Game;

// What the list of heroes is opened for.
public partial class UGUI_HeroSetFormationUI
{
    /// <summary>The list is for the window where heroes are reset: it marks nobody, and nobody is put into a team.</summary>
    public static bool resetHero { get => Now.IsForReset; set => Now.IsForReset = value; }

    public static SetFormationOpenType mOpenType { get => Now.Purpose; set => Now.Purpose = value; }

    /// <summary>The window to go back to; empty for none.</summary>
    public static string openUIWhenClose { get => Now.Back; set => Now.Back = value; }

    /// <summary>The battle power of the hero who is replaced; 0 for an empty place.</summary>
    public static int preCardBattlePoint { get => Now.Power; set => Now.Power = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsForReset;
        public SetFormationOpenType Purpose;
        public string Back = "FormationMainUI";
        public int Power;
    }
}
