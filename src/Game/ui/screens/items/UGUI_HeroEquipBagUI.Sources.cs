using ClientCore;

namespace Game;

// Where the chosen piece is to be had, or what it is made of.
public partial class UGUI_HeroEquipBagUI
{
    public SourceList mSources = null!;

    /// <summary>What was asked for here; others ask too.</summary>
    private (Item.Type Type, int ID)? asked;

    [Hears]
    public void onAtlasLoot(Item.AtlasLoot loot)
    {
        if (asked != (loot.ItemType, loot.ItemID) || defaultSubIndex != SourcePage)
            return;
        asked = null;
        ShowPage(SourcePage);
        mSources.Show(loot);
    }

    private void AskForSources(Item piece)
    {
        asked = SourceList.Wanted(piece.Template);
        Client?.atlasLoot(asked.Value.Type, asked.Value.ID);
    }
}
