using ClientCore;
using Engine;

namespace Game;

/// <summary>One equipment slot of a hero. What depends on the bag or on the other slots is up to the window.</summary>
public sealed class UGUI_EquipTipsGrid : UGUI_BaseTipsGrid
{
    private const int MostPlaces = 6;

    private static readonly ItemTemplate nothing = new();

    /// <summary>The window that tells what a hero gains by a piece; without it nothing is told.</summary>
    public UGUI_HeroUIBase? heroUIBase;

    public int mSlot = -1;
    public Label? mDesc;
    public Label? equipName;
    public Label? equipLevel;

    /// <summary>The bare number. It may have a tween of its size for a new level.</summary>
    public Label? equipLevelWithoutLv;
    public Label? equipRefineLevel;

    /// <summary>The attributes of an artifact.</summary>
    public Label? mAttriText;

    /// <summary>The mark of an empty slot.</summary>
    public SceneObject? mUpdateFlag;

    /// <summary>Tells that the hero wears more of the same set.</summary>
    public SceneObject? mUpdateFlag_rise;
    public SceneObject? equipedLock;

    /// <summary>On the lock: the level that opens the slot.</summary>
    public Label? mOpenLevel;

    /// <summary>Tells that the piece could be put on.</summary>
    public SceneObject? canEquipImagePrompt;

    /// <summary>Tells that there is something to do here.</summary>
    public SceneObject? canLevelUpImagePrompt;

    // What the hero wore here when the cell looked last, and what it shows now.
    private ItemTemplate srcEquip = nothing;
    private ItemTemplate dstEquip = nothing;
    private int dstEquipLevel;
    private int lastCardID = -1;

    private (Item.Type Type, int ID) item = (Item.Type.T_Unknown, -1);

    /// <summary>The slot that is shown; none for a mere item.</summary>
    public Card.EquipInfo? Equip { get; private set; }

    public bool CanEquip { get; private set; }

    public bool CanLevelUp { get; private set; }

    public Item.Type ItemType => Equip is null ? item.Type : Item.Type.T_Unknown;

    public int ItemID => Equip is null ? item.ID : -1;

    /// <summary>Shows a slot with what is worn there, or in grey what could be; nothing for an unknown item.</summary>
    public void Attach(Card.EquipInfo equipInfo)
    {
        Equip = null;
        var piece = equipInfo.item?.Template ?? nothing;
        if (!equipInfo.Equiped)
            srcEquip = nothing;
        if (UGUI_HeroUIBase.openingWindow)
        {
            lastCardID = UGUI_HeroUIBase.currentCard?.ID ?? lastCardID;
            srcEquip = equipInfo.Equiped ? piece : srcEquip;
        }

        (dstEquip, dstEquipLevel) = (piece, equipInfo.Equiped ? piece.Level : 0);
        if (piece.ID == -1)
            return;
        Equip = equipInfo;
        Show(piece, !equipInfo.Equiped);
        CanEquip = equipInfo is { Equiped: false, CanEquip: true };
        CanLevelUp = equipInfo.Equiped;
        Prompt(canEquipImagePrompt, CanEquip);
        Prompt(canLevelUpImagePrompt, CanLevelUp);
        SetLevel($"{piece.Level}");
        if (piece.ItemType == Item.Type.T_Halidom)
            Lock(!FeatureGate.Artifacts.IsOpen);
    }

    /// <summary>Shows a piece that another player wears.</summary>
    /// <param name="level">Empty for that of the tables.</param>
    public void Attach(Item.Type inType, int inID, string level)
    {
        (Equip, item) = (null, (inType, inID));
        if (ItemTemplateSet.Instance.getItemTemplate(inType, inID) is not { ID: not -1 } piece)
            return;
        Show(piece, isGrey: false);
        SetQuality(piece.Quality);
        SetLevel(level.Length > 0 ? level : $"{piece.Level}");
    }

    /// <summary>Shows a piece of the collection.</summary>
    public void Attach(Handbook.ItemInfo handbookEquip)
    {
        if (ItemTemplateSet.Instance.getItemTemplate(handbookEquip.ItemType, handbookEquip.ItemID) is not { ID: not -1 } piece)
            return;
        Show(piece, isGrey: true);
        equipLevelWithoutLv.SetActive(false);
        canEquipImagePrompt?.SetActive(false);
        canLevelUpImagePrompt?.SetActive(false);
    }

    public void SetDesc(string desc)
    {
        mDesc.SetActive(true);
        mDesc.Show(desc);
    }

    /// <summary>Celebrates a piece that got better since the same hero was shown here last, and tells what it brings.</summary>
    public void ShowLevelUpEffect()
    {
        var hero = UGUI_HeroUIBase.currentCard?.ID ?? -1;
        if (lastCardID == hero && srcEquip.Level < dstEquipLevel)
        {
            if (Object.IsActive && dstEquip.Level > 1)
                Restart(equipLevelWithoutLv?.Get<TweenScale>());
            TellGains();
        }

        if (Equip is { Equiped: true })
            srcEquip = dstEquip;
        lastCardID = hero;
    }

    public void Clear()
    {
        ClearBase();
        (Equip, item) = (null, (Item.Type.T_Unknown, -1));
        foreach (var text in new[] { mDesc, equipName, equipLevel, equipRefineLevel, mAttriText })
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
        ShowStars(mStarsGrid, mStartTemplete, mStartHoleTemplete, stars, quality);
    }

    public void Lock(bool isLock)
    {
        mIcon.SetActive(!isLock);
        equipedLock?.SetActive(isLock);
        mOpenLevel.Show($"Lv.{FeatureGate.Artifacts.Level}");
    }

    /// <summary>So many stars can a piece of a quality have.</summary>
    internal static int PlacesFor(int quality) => quality is >= 1 and < MostPlaces ? quality + 1 : MostPlaces;

    /// <summary>Fills a row with the stars of a piece and with room for the others.</summary>
    internal static void ShowStars(Layout row, SceneObject star, SceneObject hole, int stars, int quality)
    {
        star.SetActive(false);
        hole.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(row);
        for (var i = 0; i < PlacesFor(quality); i++)
            UIManager.Instance.AddChildElementByTemplete(i < stars ? star : hole, i < stars ? "star" : "starHole");
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        mDesc.SetActive(false);
    }

    private static void Restart(Tween? tween)
    {
        tween?.ResetToBeginning();
        tween?.PlayForward();
    }

    private static void Prompt(SceneObject? prompt, bool isOn)
    {
        prompt?.SetActive(isOn);
        if (!isOn)
            return;
        foreach (var tween in prompt?.GetAll<Tween>() ?? [])
            Restart(tween);
    }

    private void Show(ItemTemplate piece, bool isGrey)
    {
        SetDividedQuality(piece.Quality);
        SetIcon(piece.IconName);
        mIcon?.Look = isGrey ? Looks.Grey : null;
        equipName.Show(piece.Quality > 0 ? Card.GetContentForOneColorWithPropsQuality(piece.Quality, piece.Name) : piece.Name);
    }

    /// <summary>What is not worn has no level here.</summary>
    private void SetLevel(string level)
    {
        var isShown = Equip is not { Equiped: false };
        equipLevel.SetActive(isShown);
        equipLevelWithoutLv.SetActive(isShown);
        equipLevel.Show($"Lv.{level}");
        equipLevelWithoutLv.Show(level);
        if (equipLevelWithoutLv?.Get<TweenScale>() is { } growth)
            equipLevelWithoutLv.Object.LocalScale = growth.from with { Z = 0 };
    }

    private void TellGains()
    {
        foreach (var (attribute, value) in dstEquip.Attributes)
        {
            var gain = value - (srcEquip.ID == -1 ? 0 : srcEquip.Attributes.GetValueOrDefault(attribute, value));
            if (gain > 0)
                heroUIBase?.NoticeChangedVaule(UGUI_HeroEquipUI.GetEquipValueStr(attribute, gain));
        }
    }
}
