using ClientCore;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>Where a thing is to be had, or what it is made of.</summary>
public sealed partial class UGUI_NormalSource : GrowthPage
{
    /// <summary>In windows of artifacts: the one whose places are told to players who have none. 0 elsewhere.</summary>
    public int mFirstArtifact;

    public SourceList mSources = null!;

    private ItemTemplate Wanted => Piece?.Template ?? ItemTemplateSet.Instance.getItemTemplate(T_Halidom, mFirstArtifact);

    public override bool Suits(Item piece) => (piece.ItemType == T_Halidom) == (mFirstArtifact > 0);

    public override void Ask(Item piece) => Ask();

    public override bool AskForNone()
    {
        if (mFirstArtifact == 0)
            return false;
        Ask();
        return true;
    }

    [Hears]
    public void onAtlasLoot(Item.AtlasLoot loot)
    {
        // Others ask for sources too.
        if (SourceList.Wanted(Wanted) != (loot.ItemType, loot.ItemID))
            return;

        // The list fills over several frames, which takes a page that is seen.
        Pages.Show(this);
        mSources.Show(loot);
    }

    private void Ask()
    {
        var (type, id) = SourceList.Wanted(Wanted);
        Client?.atlasLoot(type, id);
    }
}
