/*
 * Feeds stones to a piece and shows its refine level, experience and attributes. onClickDown notes
 * the time and the stone and sends the first request; an accepted answer reaches onEquipRefining,
 * which, while the stone is held, starts RefineOn to wait and send the next portion. So a hold is
 * a chain of request, answer and wait, which ends when onClickUp runs, a request is refused or the
 * stones run out. Each accepted answer for the shown piece also asks for its info again, from
 * which onGetEquipRefiningInfo redraws the page.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>Refines a piece of equipment with stones: one by a press, more and more while it is held.</summary>
public sealed partial class UGUI_NormalRefine : GrowthPage
{
    private const int MostAtOnce = 200;
    private const float BarTime = 0.2f;
    private const float FlightTime = 0.4f;

    /// <summary>From an answer to the next stones.</summary>
    private const double Pause = 0.25;

    /// <summary>Whoever presses for a shorter time taps, and gives one stone.</summary>
    private const double TapTime = 0.5;

    /// <summary>From the plainest to the best.</summary>
    private static readonly int[] stones = [30011, 30012, 30013, 30014];

    private static readonly Refusals<SysError> refusals = new("System error")
    {
        [E_NoEnoughLevel] = "Cannot be refined, item at max level.",
        [E_MaxLevel] = "Reached the highest refine level.",
    };

    public Label mRefineLevel = null!;
    public Label mRefineValue = null!;
    public Image mSlider = null!;
    public SceneObject mAfterObj = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeRefineAttri = null!;
    public Label[] mAfterRefineAttri = null!;

    /// <summary>One a kind of stone.</summary>
    public Image[] mRefineMaterialsImage = null!;
    public Label[] mRefineMaterialsText = null!;
    public Label[] mRefineMaterialsNum = null!;
    public SceneObject mPreviewBtn = null!;

    private EquipSystem.RefiningInfo? mInfo;
    /// <summary>
    /// The refine level last seen by the player; onEquipRefining tells the bonuses that lie between
    /// it and the new level.
    /// </summary>
    private int shownLevel;
    /// <summary>
    /// Sorted by item ID, so a place here is also the place in the image and label arrays and the
    /// index that a button passes to onClickDown.
    /// </summary>
    private List<EquipSystem.RefiningOption> mOptionList = [];
    private EquipSystem.RefiningOption? mOption;

    /// <summary>A stone is held since a time, and so many go with the next request.</summary>
    private bool isClickState;
    private double AddStartTime;
    private int addNum = 1;
    private Routine? holding;

    internal override FeatureGate Gate => FeatureGate.Refining;

    /// <summary>Whether the player has anything to refine with.</summary>
    internal static bool HasStones => FirstStone >= 0;

    /// <summary>The place of the plainest stone that the player has, or -1.</summary>
    internal static int FirstStone => Array.FindIndex(stones, static id => ClientData.BagData.GetMaterialNumInBag(Item.Type.T_Material, id) > 0);

    /// <summary>How many stones go at once after so many seconds.</summary>
    public static int PortionAfter(int seconds) => Math.Clamp(seconds / 3 * 5 * (seconds / 5 + 1), 1, MostAtOnce);

    public override void Ask(Item piece) => Client?.getEquipRefiningInfo(piece.Index);

    [Hears]
    public void onGetEquipRefiningInfo(EquipSystem.RefiningInfo info)
    {
        if (!Pages.IsAbout(info.ItemIndex))
            return;
        mInfo = info;
        mPreviewBtn.SetActive(info.ExtraInfo.Count > 0);
        var level = shownLevel = Piece?.RefiningLevel ?? 0;
        mRefineLevel.Text = $"Lv: {level}";
        // A maximum below 1 marks the top level, and testing for it also keeps the division below
        // from dividing by zero.
        mRefineValue.Text = info.MaxExperience < 1 ? "MAX" : $"{info.CurExperience:N0}/{info.MaxExperience:N0}";
        FillBar(info.MaxExperience < 1 ? 1 : (float)info.CurExperience / info.MaxExperience);
        mAfterObj.SetActive(info.NewAttributes.Count > 0);
        // Bonuses whose level is reached come on top. With a bonus of 20 at level 5 and refined
        // values of 100 and 110, a piece at level 4 shows 100 before and 130 after.
        var next = WithBonuses(info.NewAttributes, level + 1);
        // With no attributes yet, the next ones are listed at 0, so that both columns have the
        // same lines.
        mBeforeRefineAttri.ShowLines(TextsOf(info.OldAttributes.Count > 0 ? WithBonuses(info.OldAttributes, level) : next.Select(static a => KeyValuePair.Create(a.Key, 0))));
        mAfterRefineAttri.ShowLines(TextsOf(next));
        ShowStones(info.Options);
        Pages.Show(this);

        OrderedDictionary<MagicAttribute, int> WithBonuses(OrderedDictionary<MagicAttribute, int> refined, int reached)
        {
            // A copy, as the sums must not change the dictionaries inside info, which mInfo keeps.
            OrderedDictionary<MagicAttribute, int> sum = new(refined);
            foreach (var (attribute, value) in info.ExtraInfo.Where(b => b.Level <= reached).SelectMany(static b => b.Attributes))
                sum[attribute] = sum.GetValueOrDefault(attribute) + value;
            return sum;
        }

        static IEnumerable<string> TextsOf(IEnumerable<KeyValuePair<MagicAttribute, int>> attributes) =>
            attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value));
    }

    public void onClickDown(int nIndex)
    {
        AddStartTime = Clock.Time;
        GuideStepBase.TryComplete("GuideStepEquipRefine.TryCompleteStep6");
        if (Piece is not { } piece || mOptionList.ElementAtOrDefault(nIndex) is not { } option)
            return;
        (isClickState, mOption) = (true, option);
        // The first request carries one stone, since onClickUp set addNum back to 1 when the last
        // press ended.
        Refine(piece.Index);
    }

    public void onClickUp()
    {
        // Stops a wait that is still running. A request already sent is answered all the same, but
        // with isClickState false that answer starts no other.
        holding?.Stop();
        (isClickState, addNum) = (false, 1);
    }

    [Hears]
    public void onEquipRefining(int itemIndex, SysError result, bool levelup, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (result != E_Ok)
        {
            isClickState = false;
            if (result == E_NoEnoughMaterial && mOption is { } missing)
                UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(missing.ItemType, missing.ItemID) });
            else
                refusals.Tell(result);
            return;
        }

        if (!Pages.IsAbout(itemIndex))
            return;
        ShowFed();
        // An older wait is stopped first, so that an answer doesn't leave two of them running.
        holding?.Stop();
        if (isClickState)
            holding = Run(RefineOn(itemIndex));
        if (levelup)
        {
            var now = Piece?.RefiningLevel ?? 0;
            // Only bonuses above the level shown before and up to the new one are told: from 4 to
            // 6, those at 5 and 6.
            Gains.Tell(Gains.Of(oldAttributes, newAttributes).Concat(Gains.Activated(mInfo?.ExtraInfo.Where(b => b.Level > shownLevel && b.Level <= now))));
            shownLevel = now;
            Pages.mHead.Shake();
            Pages.TellGrowth();
        }

        Client?.getEquipRefiningInfo(itemIndex);
    }

    public IEnumerator<Wait?> EffectMovement(SceneObject effect, Vector3 destination, float duration) => BezierCurve.Instance.Fly(effect, destination, duration);

    public void onClickPreview()
    {
        if (mInfo is { } info && Piece is { } piece)
            Pages.mPreviewPage.Show(info.ExtraInfo, piece.RefiningLevel);
    }

    /// <summary>Whoever leaves the page lets go of the stone.</summary>
    protected override void OnDisable() => onClickUp();

    /// <summary>Goes on until the last stone is gone.</summary>
    private IEnumerator<Wait?> RefineOn(int piece)
    {
        // The next request goes no sooner than TapTime after the press, so a short tap costs one
        // stone. An answer 0.1 seconds after the press waits 0.4 more; one after 2 seconds waits
        // just the Pause of 0.25.
        yield return Wait.Seconds(Math.Max(Pause, AddStartTime + TapTime - Clock.Time));
        var owned = ClientData.BagData.GetMaterialNumInBag(mOption!.ItemType, mOption.ItemID);
        if (owned == 0 || !Pages.IsAbout(piece))
            yield break;
        // PortionAfter grows in steps by integer division: 2 seconds give 1, 3 give 5, 7 give 20,
        // and 30 would give 350, cut to 200. What the bag holds caps it further.
        addNum = Math.Min(owned, PortionAfter((int)(Clock.Time - AddStartTime)));
        Refine(piece);
    }

    /// <summary>A stone flies to the piece that took it.</summary>
    private void ShowFed()
    {
        var place = mOptionList.FindIndex(option => option.ItemID == mOption?.ItemID);
        if (place < 0)
            return;
        var stone = UIManager.Instance.AddChildElementByTemplete(mRefineMaterialsImage[place].Object, "fed");
        Run(EffectMovement(stone, Pages.mHead.mItemIcon.Object.Position, FlightTime));
        stone.DestroyAfter(FlightTime);
    }

    private void Refine(int piece) => Client?.equipRefining(piece, (int)mOption!.ItemType, mOption.ItemID, addNum);

    /// <summary>The bar grows before the player's eyes; for a new level it begins anew.</summary>
    private void FillBar(float share)
    {
        // A smaller share, say 0.1 after 0.9, is set at once, since a tween would run the bar
        // backwards.
        if (mSlider.FillAmount > share)
            mSlider.FillAmount = share;
        else
            TweenImageProcess.Begin(mSlider.Object, BarTime, share);
    }

    private void ShowStones(List<EquipSystem.RefiningOption> options)
    {
        mOptionList = [.. options.OrderBy(static o => o.ItemID).Take(mRefineMaterialsImage.Length)];
        for (var i = 0; i < mOptionList.Count; i++)
        {
            var option = mOptionList[i];
            var owned = ClientData.BagData.GetMaterialNumInBag(option.ItemType, option.ItemID);
            mRefineMaterialsNum[i].Text = $"{owned}";
            mRefineMaterialsText[i].Text = $"EXP +{option.Experience:N0}";
            mRefineMaterialsImage[i].Show(ItemLook.IconOf(ItemTemplateSet.Instance.getItemTemplate(option.ItemType, option.ItemID)));
            // Grey is only a look: onClickDown doesn't check the number, and a refusal for lack of
            // material opens the item's window.
            mRefineMaterialsImage[i].Look = owned < 1 ? Looks.Grey : null;
        }
    }
}
