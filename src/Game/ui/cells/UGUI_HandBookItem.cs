using ClientCore;
using Engine;

namespace Game;

/// <summary>The head of a hero whom the player doesn't have yet, with a bar of shards or, once all are there, a button that calls the hero.</summary>
public sealed class UGUI_HandBookItem : UGUI_BaseHeroTipsGrid
{
    /// <summary>The first shards can be seen.</summary>
    private const float LeastFill = 0.08f;

    public SceneObject mBtnActive = null!;
    public SceneObject mProBarObject = null!;
    public Image mProBar = null!;
    public Label mTextFargment = null!;
    public Label mName = null!;

    /// <summary>Stands on the button.</summary>
    public SceneObject? mHint;

    public HandBookHero? mItemInfo { get; private set; }

    public void Attach(HandBookHero infoData)
    {
        mItemInfo = infoData;
        var row = infoData.tmpTemplate;
        Setup(row.ID, row.Qualifications, row.Quality, star: row.Star);
        UIManager.Instance.FadeImageColor(mIconImage);
        SetHeroTypeImage(row.Type);
        SetName(row.Name);
        SetFargment(infoData.cardinfo.ItemNumOwned, infoData.cardinfo.ItemNum);
    }

    /// <summary>Shows the way of fighting; an unknown one leaves the mark as it is.</summary>
    public void SetHeroTypeImage(Card.Type type)
    {
        if (HeroLook.KindMarkOf(type) is { } mark)
            cardType.Show(mark);
    }

    public void SetName(string strName) => mName.Text = strName;

    public void SetFargment(int haveNum, int needNum)
    {
        var isReady = haveNum >= needNum;
        mTextFargment.Text = $"{haveNum}/{needNum}";
        mBtnActive.SetActive(isReady);
        mHint?.SetActive(isReady);
        mProBarObject.SetActive(!isReady);
        mProBar.FillAmount = haveNum > 0 ? Math.Clamp((float)haveNum / needNum, LeastFill, 1) : 0;
    }

    /// <summary>Tells more of the hero.</summary>
    public void ItemClick()
    {
        if (mItemInfo is { } hero)
            UGUI_HandBook.TellOf(hero);
    }

    /// <summary>Calls the hero.</summary>
    public void ActiveHero()
    {
        if (mItemInfo is { } hero)
            UGUI_HandBook.Call(hero);
    }
}
