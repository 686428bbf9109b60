using ClientCore;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>Where a thing is to be had, or what it is made of.</summary>
public sealed partial class UGUI_NormalSource : GrowthPage
{
    public bool isForArtifacts;

    /// <summary>The thing whose places are told to players who have none; 0 where nobody comes without.</summary>
    public int mFirst;

    public SourceList mSources = null!;

    private ItemTemplate Wanted => Piece?.Template ?? ItemTemplateSet.Instance.getItemTemplate(isForArtifacts ? T_Halidom : T_MainWeapon, mFirst);

    internal override bool IsForBeginners => mFirst > 0;

    public override bool Suits(Item piece) => (piece.ItemType == T_Halidom) == isForArtifacts;

    public override void Ask(Item piece) => Ask();

    public override void AskForBeginners() => Ask();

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
