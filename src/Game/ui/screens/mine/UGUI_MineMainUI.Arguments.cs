using ClientCore;
using Engine;

namespace Game;

// The team that was chosen for a mine.
public partial class UGUI_MineMainUI
{
    public static List<Card> curSelectCards { get => Now.Cards; set => Now.Cards = value; }

    /// <summary>The team was chosen anew.</summary>
    public static bool bUpdateCards { get => Now.AreCardsNew; set => Now.AreCardsNew = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public List<Card> Cards = [];
        public bool AreCardsNew;

        public Arguments() => GameUpdate.Instance.SignedOut += () => (Cards, AreCardsNew) = ([], false);
    }
}
