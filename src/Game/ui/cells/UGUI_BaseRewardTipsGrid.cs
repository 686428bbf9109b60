/*
 * Draws a reward, item or hero into a cell and runs its tip while the cell is pressed. The Attach
 * methods remember what is shown in mReward or mItem and set mTipsState, which decides whether a
 * press opens a tip. AttachItem and AttachAmount then fill the labels and pictures according to
 * the kind of reward. OnPointerDown asks Message for the tip, and the release handlers close it
 * through CloseTips. When a press turns into a drag, closing waits in OnFrame until the pointer is
 * no longer down.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Shows one reward of any kind, or an item. A template may leave out any part. Where <see cref="mIsOwnTipsBoxFunction"/>
/// is set, it tells its name and more while it is held.
/// </summary>
public class UGUI_BaseRewardTipsGrid : Component, IPress
{
    /// <summary>
    /// Names of this many characters or more get the smaller font.
    /// </summary>
    private const int LongName = 7;

    public SceneObject? mRewardIconObj;
    public Image? mRewardInfoIconImage;
    public Image? mBorderTextureImage;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image? mFragmentImage;
    public Image? mQua;
    public Image? cardStar;
    public Label? mRewardInfoCountValueLabel;
    public Label? mRewardTypeNameLabel;
    public Label? mRewardNameAndCountLabel;
    public Label? mAttriLabel;
    public SceneObject? mLock;
    public Label? mRecommondAddLabel;
    public Rect? mNumberBgRect;
    public SceneObject? mExtraObject;
    public bool mIsOwnTipsBoxFunction;

    /// <summary>Hears of presses as "onSepPointerDown" and "onSepPointerUp".</summary>
    public Component? mSpecialWheel { get; set; }

    /// <summary>Gets the id of a gift to choose from when it is pressed.</summary>
    public Action<int>? sendAction { get; set; }

    /// <summary>
    /// At most one of mReward and mItem is set, as both Attach methods write the pair together.
    /// OnPointerDown relies on this to choose what to tell of.
    /// </summary>
    private Reward? mReward;
    private ItemTemplate? mItem;
    /// <summary>
    /// The pointer of a press that became a drag; while it is set, CloseTips does nothing.
    /// </summary>
    private Pointer? dragging;
    /// <summary>
    /// Whether presses open and close the tip now. It is kept apart from mIsOwnTipsBoxFunction,
    /// because a cell without a reward has to stay silent even where that is set.
    /// </summary>
    private bool mTipsState;

    public Reward? MyReward => mReward;

    /// <summary>The name of a reward that is no item; none where it has none of its own.</summary>
    public static string? GetRewardNameWithoutItem(Reward reward) =>
        reward is NReward { Type: AttributeType.AT_SpecialEquipment } equipment ? NameOfEquipment(equipment.Value) ?? "" : RewardKind.Of(reward.Type).Name;

    public static string? GetRewardIconPathWithoutItem(Reward reward) =>
        reward is NReward { Type: AttributeType.AT_SpecialEquipment } equipment ? SpecialLook.IconOf(equipment.Value) : RewardKind.Of(reward.Type).Icon;

    public static string? GetRewardDescriptionWithoutItem(AttributeType theTargetAttributeType) =>
        RewardKind.Of(theTargetAttributeType).Description;

    /// <summary>
    /// Sets both flags, so the change holds for what is shown already as well as for later rewards.
    /// </summary>
    public void setUseOwnTipsBox(bool bUse) => mIsOwnTipsBoxFunction = mTipsState = bUse;

    /// <summary>Shows a reward, or nothing.</summary>
    public void Attach(Reward? reward, bool showTextColorByQuality = false)
    {
        cardStar.SetActive(false);
        // Stays off for a null reward; AttachItem and AttachAmount turn it on again where the cell
        // is set to have tips.
        mTipsState = false;
        (mReward, mItem) = (reward, null);
        mRewardIconObj?.SetActive(reward is not null);
        // ShowAptitude only turns this mark on, so a reused cell would keep the mark of its last
        // reward without this.
        mQua.SetActive(false);
        mAttriLabel.Show("");
        if (reward is IReward item)
            AttachItem(item, showTextColorByQuality);
        else if (reward is NReward amount)
            AttachAmount(amount);
    }

    /// <summary>Shows an item without a count.</summary>
    public void Attach(Item.Type itemType, int itemID)
    {
        var item = ItemTemplateSet.Instance.getItemTemplate(itemType, itemID);
        (mReward, mItem) = (null, item);
        // Can turn tips on but not off: a state that was on before this call stays on.
        mTipsState |= mIsOwnTipsBoxFunction;
        mQua.SetActive(false);
        ShowItem(item, ItemLook.IsShard(item));
        SetRewardName(item.Name);
    }

    /// <summary>Shows a hero.</summary>
    public void AttachCard(CardTemplate card)
    {
        var look = HeroLook.Of(card);
        // The same number, one above the hero's grade, picks both the frame and the aptitude mark;
        // a grade of 3 gives 4 for both.
        var grade = look.Grade + 1;
        SetIcon(look.Head, false, 0);
        SetRewardName(look.Name);
        setQuality(grade);
        // Removes the count that AttachAmount has written by now, which for a hero is made from
        // the card's id.
        mRewardInfoCountValueLabel.Show("");
        cardStar.ShowStars(card.Star);
        ShowAptitude(grade);
    }

    public void setQuality(int theQuality) => mBorderTextureImage.Show(ItemLook.FrameOf(theQuality));

    public void SetRewardNameWithQualityColor(int nQuality, string theName) =>
        mRewardTypeNameLabel.Show(Card.GetContentForOneColorWithPropsQuality(nQuality, theName));

    public virtual void OnPointerDown(Pointer pointer)
    {
        // Sent before the check of mTipsState, so the listener hears presses on cells without tips
        // too.
        mSpecialWheel?.Object.Send("onSepPointerDown");
        if (!mTipsState)
            return;
        // A gift to choose from goes to sendAction instead of opening a tip. Without a handler it
        // gets the ordinary tip.
        if (mReward is IReward { ItemType: Item.Type.T_SelectionGift } gift && sendAction is not null)
            sendAction(gift.ItemID);
        else if (mReward is not null)
            Message.Instance.SendItemTipsBox(this, mReward, Object.Position);
        else
            Message.Instance.SendItemTipsBox(this, mItem, Object.Position);
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        mSpecialWheel?.Object.Send("onSepPointerUp");

        // A press that became a scroll of the list goes on until the finger is lifted.
        dragging = pointer.IsDragging ? pointer : null;
        // Comes after dragging is set, since CloseTips reads it to decide whether to wait.
        CloseTips();
    }

    /// <summary>
    /// Unlike a release, a cancelled press forgets the drag first, so the tip closes at once.
    /// </summary>
    public void OnPointerCancel(Pointer pointer)
    {
        mSpecialWheel?.Object.Send("onSepPointerUp");
        dragging = null;
        CloseTips();
    }

    /// <summary>
    /// Closes the tip after a second of real time without looking at mTipsState or dragging.
    /// </summary>
    public IEnumerator<Wait?> delayCloseTips()
    {
        yield return Wait.RealSeconds(1);
        Message.Instance.CloseITemTipsBox(this);
    }

    protected override void OnFrame()
    {
        // Goes on only for a remembered pointer that has been lifted; null doesn't match the
        // pattern and returns here as well.
        if (dragging is not { IsDown: false })
            return;
        dragging = null;
        CloseTips();
    }

    /// <summary>
    /// Only the path is used here. An override also receives the other two values, which the calls
    /// in this class pass as false and 0.
    /// </summary>
    protected virtual void SetIcon(string? theIconURL, bool isDirectLoad, int theSiblingIndex) => mRewardInfoIconImage.Show(theIconURL);

    /// <summary>
    /// Gives null for an id that isn't in the handbook, which callers have to handle.
    /// </summary>
    private static string? NameOfEquipment(int id) => Global.specialEquipmentHandBooks.GetValueOrDefault(id)?.Name;

    private void CloseTips()
    {
        if (dragging is null && mTipsState)
            Message.Instance.CloseITemTipsBox(this);
    }

    private void AttachItem(IReward reward, bool isNameColoured)
    {
        mTipsState = mIsOwnTipsBoxFunction;
        var item = ItemTemplateSet.Instance.getItemTemplate(reward.ItemType, reward.ItemID);
        ShowItem(item, ItemLook.IsPiece(item));
        if (ItemLook.HasLetters(item))
            UGUI_JewelUI.setAttriText(mAttriLabel, item.Attributes);
        mRewardInfoCountValueLabel.Show(ItemLook.CountText(reward.ItemNum));
        SetRewardName(item.Name);
        // Has to follow SetRewardName, which writes the plain name into the same label.
        if (isNameColoured)
            SetRewardNameWithQualityColor(item.Quality, item.Name);
        // Replaces the bare name from SetRewardName. Five shards of a hero named Ann read "Ann
        // Shards x5".
        mRewardNameAndCountLabel.Show($"{item.Name}{(item.ItemType == Item.Type.T_Fragment ? " Shards" : "")} x{reward.ItemNum}");
    }

    /// <summary>
    /// The caller decides on the piece mark, because the two callers use different tests for it.
    /// </summary>
    private void ShowItem(ItemTemplate item, bool isPiece)
    {
        SetIcon(ItemLook.IconOf(item), false, 0);
        mFragmentImage.SetActive(isPiece);
        if (item.ItemType == Item.Type.T_Fragment)
            ShowAptitude(item.Quality);
        setQuality(item.Quality);
    }

    private void AttachAmount(NReward reward)
    {
        var kind = RewardKind.Of(reward.Type);
        mTipsState = mIsOwnTipsBoxFunction;
        mFragmentImage.SetActive(false);
        // A first value for every kind; the cases below replace it where Value is an id and not an
        // amount.
        mRewardInfoCountValueLabel.Show(ItemLook.CountText(reward.Value));
        setQuality(Global.DefaultQualityWithoutItem);
        switch (reward.Type)
        {
            case AttributeType.AT_Card:
                AttachCard(CardTemplateSet.Instance.getCardTemplate(reward.Value));
                break;
            case AttributeType.AT_SpecialEquipment:
                if (NameOfEquipment(reward.Value) is { } name)
                {
                    SetIcon(SpecialLook.IconOf(reward.Value), false, 0);
                    SetRewardName(name);
                }

                // One piece of equipment is given, while Value holds its id.
                mRewardInfoCountValueLabel.Show("1");
                break;
            default:
                SetIcon(kind.CellIcon, false, 0);
                SetRewardName(kind.CellName ?? "");
                // Without a CellName the text would begin with a space; Trim turns " x50" into
                // "x50".
                mRewardNameAndCountLabel.Show($"{kind.CellName} x{reward.Value}".Trim());
                break;
        }
    }

    private void SetRewardName(string name)
    {
        // Counts characters: a name of six gets size 24, one of seven gets 20.
        mRewardTypeNameLabel?.FontSize = name.Length < LongName ? 24 : 20;
        mRewardTypeNameLabel.Show(name);
        mRewardNameAndCountLabel.Show(name);
    }

    private void ShowAptitude(int grade)
    {
        mQua.SetActive(true);
        mQua.Show(HeroLook.AptitudeMarkOf(grade), isNativeSize: true);
    }
}
