using ClientCore;

namespace Game;

public partial class UGUI_HeroMaterialUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>What the next quality of the shown hero takes, as told last.</summary>
        public CardUpgrade.Info? cardUpgradeInfo;
    }
}
