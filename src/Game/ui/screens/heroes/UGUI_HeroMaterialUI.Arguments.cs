using ClientCore;
using Engine;

namespace Game;

public partial class UGUI_HeroMaterialUI
{
    /// <summary>What the next quality of the shown hero takes, as told last.</summary>
    public static CardUpgrade.Info? cardUpgradeInfo { get => Now.Next; set => Now.Next = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public CardUpgrade.Info? Next;
    }
}
