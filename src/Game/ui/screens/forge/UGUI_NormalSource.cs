using ClientCore;

namespace Game;

/// <summary>Where a piece of equipment is to be had, or what it is made of.</summary>
public sealed partial class UGUI_NormalSource : GrowthPage
{
    public SourceList mSources = null!;

    public override void Ask(Item piece)
    {
        var (type, id) = SourceList.Wanted(piece.Template);
        Client?.atlasLoot(type, id);
    }

    [Hears]
    public void onAtlasLoot(Item.AtlasLoot loot)
    {
        // Others ask for sources too.
        if (Piece is not { } piece || SourceList.Wanted(piece.Template) != (loot.ItemType, loot.ItemID))
            return;

        // The list fills over several frames, which takes a page that is seen.
        Pages.Show(this);
        mSources.Show(loot);
    }
}
