using ClientCore;
using Engine;

namespace Game;

/// <summary>A row of an event's page: what is to be done, what that brings, and a button. The page fills it, and the window does what the button says.</summary>
public sealed class UGUI_GiftItemElement : Component
{
    public Label condition = null!;
    public Button getButton = null!;
    public Label buttonText = null!;

    /// <summary>Shows where the button leads elsewhere.</summary>
    public Image? mGetBtnImg;
    public Picture? mGotoBtnSprite;

    /// <summary>Marks a goal that was not reached yet.</summary>
    public SceneObject? unreached;

    /// <summary>Marks what was claimed.</summary>
    public Image? getedImage;
    public Image? mSoldOutflag;
    public Label? extraData;
    public ScrollView? rewardScroll;
    public GridLayout rewardGrid = null!;
    public SceneObject rewardElement = null!;

    /// <summary>What an exchange takes.</summary>
    public GridLayout? exchangeGrid;
    public SceneObject? exchangeElement;
    public SceneObject? arrow;

    /// <summary>A reward beside the condition, such as the hero whom it is about.</summary>
    public UGUI_BaseRewardTipsGrid? mConditionItem;
    public Label? mDayDesc;
    public SceneObject? ExPrice;
    public Label? mExOriginalprice;
    public Label? mExPrice;
    public SceneObject? mSingleTopup;
    public Label? mSingleTopupText;

    /// <summary>Who holds the row's place in a ranking, and with what.</summary>
    public Label? mRankTypeOne;
    public Label? mRankTypeTwo;

    /// <summary>What the button does.</summary>
    public GiftAction Action { get; set; }

    /// <summary>What the server is told when the row's button is pressed.</summary>
    public string JsonString { get; set; } = "{}";

    /// <summary>In diamonds.</summary>
    public int Price { get; set; }

    /// <summary>The only thing that an exchange brings.</summary>
    public Reward? mExchangeReward { get; set; }

    /// <summary>How many times the player may still exchange.</summary>
    public int mMaxExchangeNum { get; set; }

    /// <summary>The product of the store that <see cref="GiftAction.TopUp"/> buys; none leads to the store.</summary>
    public string mProductID { get; set; } = "";

    /// <summary>Where <see cref="GiftAction.Go"/> leads, by the name of a festival's group.</summary>
    public string changeToUIString { get; set; } = "";

    /// <summary>The place of a ranking that the row is about, from 0; −1 in rows about several, and in all others.</summary>
    public int Place { get; set; } = -1;

    /// <summary>Tells who holds the row's place in a ranking.</summary>
    public void ShowHolder(string name, string value)
    {
        mRankTypeOne.SetActive(true);
        mRankTypeTwo.SetActive(true);
        mRankTypeOne.Show(name);
        mRankTypeTwo.Show(value);
    }
}
