using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>One equipment slot of a hero. What depends on the bag or on the other slots is up to the window.</summary>
public sealed class UGUI_EquipTipsGrid : UGUI_BaseTipsGrid
{
    private const int MostPlaces = 6;

    public Label? equipName;
    public Label? equipLevel;
    public Label? equipRefineLevel;

    /// <summary>The attributes of an artifact.</summary>
    public Label? mAttriText;

    /// <summary>The mark of an empty slot.</summary>
    public SceneObject? mUpdateFlag;

    /// <summary>Tells that the hero wears more of the same set.</summary>
    public SceneObject? mUpdateFlag_rise;
    public SceneObject? equipedLock;

    /// <summary>Tells that there is something to do here.</summary>
    public SceneObject? canLevelUpImagePrompt;

    /// <summary>Shows what is worn in a slot; nothing for an unknown item.</summary>
    public void Attach(Card.EquipInfo equipInfo)
    {
        if (equipInfo.item is not { ID: not -1 } item)
            return;
        SetDividedQuality(item.Quality);
        SetIcon(item.IconName);
        equipName.Show(Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Name));
        equipLevel.Show($"lv.{item.Level}");
        if (item.ItemType == Item.Type.T_Halidom)
            Lock(Global.player?.Level < SystemsOnOff.Instance.GetSystemOpenLevel(ESystemOnOffType.SOFT_Halidom));
    }

    public void Clear()
    {
        ClearBase();
        foreach (var text in new[] { equipName, equipLevel, equipRefineLevel, mAttriText })
            text.Show("");
        mUpdateFlag?.SetActive(false);
        mUpdateFlag_rise?.SetActive(false);
    }

    /// <summary>Shows how many stars the item has, and room for those that its quality allows.</summary>
    public void SetStars(int stars, int quality)
    {
        if (mStarsGrid is null || mStartTemplete is null || mStartHoleTemplete is null)
            return;
        mStarsGrid.SetActive(true);
        UIManager.Instance.ClearNoActiveChildElment(mStarsGrid);
        var places = quality is >= 1 and < MostPlaces ? quality + 1 : MostPlaces;
        for (var i = 0; i < places; i++)
            UIManager.Instance.AddChildElementByTemplete(i < stars ? mStartTemplete : mStartHoleTemplete, i < stars ? "star" : "starHole");
    }

    public void Lock(bool isLock)
    {
        mIcon.SetActive(!isLock);
        equipedLock?.SetActive(isLock);
    }
}
