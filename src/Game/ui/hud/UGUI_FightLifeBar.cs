using ClientCore;
using Engine;

namespace Game;

/// <summary>The life bar over one unit.</summary>
public sealed class UGUI_FightLifeBar : Component, IFightLifeBar
{
    /// <summary>True once the bar shows a value.</summary>
    public bool initDataAreadly { get; private set; }

    /// <summary>The badges of the camps.</summary>
    public Picture[] mTypeSprites = [];
    public Image mBossHeadImg = null!;
    public Image mLifeBarQuick = null!;
    public Label? mPlayerNameLabel;

    /// <summary>The badge with its frame.</summary>
    public SceneObject? mBossLifeBar;

    /// <summary>Stands in place of a value until there is one.</summary>
    public Label? mHPText;

    public void SetPlayerName(string thePlayerName, ActorType theActorType)
    {
        if (mPlayerNameLabel is null)
            return;
        var name = Label.Plain(thePlayerName);
        mPlayerNameLabel.Text = theActorType switch
        {
            ActorType.AT_Self => $"<color=#76da50ff>{name}</color>",
            ActorType.AT_Friend => $"<color=#3bf7f8ff>{name}</color>",
            ActorType.AT_Enemy => $"<color=#ff2548ff>{name}</color>",
            _ => name,
        };
    }

    public void InitData(int nLife, int nMaxLife)
    {
        initDataAreadly = true;
        mHPText?.Object.SetActive(false);
        setLifeBar(nLife, nMaxLife);
    }

    public void setLifeBar(int nLife, int nMaxLife)
    {
        if (initDataAreadly)
            mLifeBarQuick.FillAmount = (float)nLife / nMaxLife;
        else
            InitData(nLife, nMaxLife);
    }

    /// <summary>Shows the badge of a camp.</summary>
    public void SetCamp(Card.CampType camp)
    {
        mBossLifeBar?.SetActive(camp >= 0);
        if (camp < 0)
            return;
        mBossHeadImg.Picture = mTypeSprites[(int)camp];
        mBossHeadImg.SetNativeSize();
    }
}
