using Engine;

namespace Game;

// What the list of heroes is opened for.
public partial class UGUI_HeroSetFormationUI
{
    /// <summary>The window to go back to; empty for none.</summary>
    public static string openUIWhenClose { get => Now.Back; set => Now.Back = value; }

    /// <summary>The battle power of the hero who is replaced; 0 for an empty place.</summary>
    public static int preCardBattlePoint { get => Now.Power; set => Now.Power = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public string Back = "FormationMainUI";
        public int Power;
    }
}
