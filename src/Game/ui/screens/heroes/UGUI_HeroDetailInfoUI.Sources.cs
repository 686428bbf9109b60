using ClientCore;
using Engine;

namespace Game;

// Where the hero's shards are to be had.
public partial class UGUI_HeroDetailInfoUI
{
    public UGUI_HeroSource mSourcePage = null!;

    /// <summary>What the page of places covers.</summary>
    public SceneObject mSourcePageDisable = null!;

    /// <summary>Leads to where the hero's shards can be obtained.</summary>
    public void clickToFind()
    {
        foreach (var page in subPanels)
            page.SetActive(false);
        ShowSourcePage(true);
        ShowSources([]);
    }

    /// <summary>Leads back to the hero's stars.</summary>
    public void returnToMain()
    {
        currentSelectSubIndex = NoPage;
        ClickFragmentSource();
    }

    private void ShowSourcePage(bool on)
    {
        mSourcePage.SetActive(on);
        mSourcePageDisable.SetActive(!on);
    }

    /// <summary>Asks for the first material of the next star; without any, for the hero's own shard.</summary>
    private void ShowSources(List<MaterialInfo> materials)
    {
        if (materials is [var material, ..])
            mSourcePage.showSource(material.ItemType, material.ItemID);
        else if (!mIsHaveCard && currentHandBookCard is { } entry)
            mSourcePage.showSource(Item.Type.T_Fragment, entry.ItemID);
        else if ((ClientData.CardsData.GetCardByIndex(wantedIndex) ?? currentCard) is { } card)
            mSourcePage.showSource(Item.Type.T_Fragment, CardTemplate.ShardOf(card.ID));
    }
}
