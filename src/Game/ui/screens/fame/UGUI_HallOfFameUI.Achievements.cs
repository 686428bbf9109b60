/*
 * Shows the milestones of fame on a strip, lets the next one be activated, and lists bonuses on a
 * page of their own. The server's answer stores the list and the score, picks nextActiveAchieve
 * and moves the strip to it. Moving the strip afterwards only changes which milestone Describe
 * tells of. A successful activation changes no milestone here but asks again, and the answer
 * redraws the strip.
 */
using System.Numerics;
using ClientCore;
using Engine;
using Milestone = ClientCore.HallOfFame.Achievement;

namespace Game;

// The milestones of fame, and all that has been won so far.
public partial class UGUI_HallOfFameUI
{
    /// <summary>
    /// The strip's position, its margin and the way back from position to index all use this width,
    /// so it has to agree with the spacing of the milestones in the grid.
    /// </summary>
    private const float AchieveWidth = 210;
    private const float AchieveEffectTime = 0.5f;

    private static readonly Refusals<SysError> achieveRefusals = new("System error.") { [SysError.E_Cannot] = "Not enough points." };

    public Image mAchieveHint = null!;
    public SceneObject mAchievePage = null!;
    public GridLayout mAchieveGrid = null!;
    public CFixGridRect mAchieveStrip = null!;

    /// <summary>Copied by turns.</summary>
    public SceneObject mAchieveSingleElement = null!;
    public SceneObject mAchieveDoubleElement = null!;
    public Label mAchieveDescText = null!;
    public Label mAchieveNumberText = null!;
    public Button mAchieveBtn = null!;
    public SceneObject mAchieveBtnEffect = null!;
    public SceneObject mAchievedImage = null!;

    public SceneObject mPropertyPage = null!;
    public GridLayout mPropertyGrid = null!;

    /// <summary>Copied for every line.</summary>
    public Label mPropertyElement = null!;
    public SceneObject mEmptyDesc = null!;

    private List<Milestone>? mAchievements;

    /// <summary>The first that is not active yet.</summary>
    private Milestone? nextActiveAchieve;
    /// <summary>
    /// The score from the latest answer; Describe weighs it against a milestone's price.
    /// </summary>
    private float mCurScore;

    public void onClickHallOfFameAchievement() => Client?.getHallOfFameAchievements();

    /// <summary>Tells of the milestone at which the strip came to rest.</summary>
    public void onRectDragEnd(int nCount)
    {
        // The strip may stop beyond its ends, so the index is clamped to the list. Without any
        // milestones the text stays as it is.
        if (mAchievements is { Count: > 0 } all)
            Describe(all[Math.Clamp(nCount, 0, all.Count - 1)]);
    }

    /// <summary>The wheel moves the strip, too, and it springs back from beyond its ends.</summary>
    public void onStripMoved() => onRectDragEnd((int)MathF.Round(-mAchieveGrid.Get<Rect>()!.Position.X / AchieveWidth));

    public void onClickActiveAchievement()
    {
        // When all are active, nextActiveAchieve is the last of them, and the pattern keeps it
        // from being sent again.
        if (nextActiveAchieve is { Actived: false } next)
            Client?.activeHallOfFameAchievement(next.ID);
    }

    public void onClickCloseAchieve() => mAchievePage.SetActive(false);

    /// <summary>
    /// Null until the tiers have arrived, in which case no page opens.
    /// </summary>
    public void onClickShowAllProperty() => ShowBonuses(mAllAttribute);

    /// <summary>
    /// Adds up the active milestones by attribute, so 50 and 100 of the same one make a single line
    /// of 150. Before the milestones have arrived the whole chain is null and no page opens.
    /// </summary>
    public void onClickShowAchieveProperty() => ShowBonuses(mAchievements?.Where(static a => a.Actived).SelectMany(static a => a.MagicAttributes)
        .GroupBy(static bonus => bonus.Key).Select(static kind => KeyValuePair.Create(kind.Key, kind.Sum(static bonus => bonus.Value))));

    public void onClickCloseProperty() => mPropertyPage.SetActive(false);

    [Hears]
    internal void onGetHallOfFameAchievements(float curScore, List<Milestone> achievements)
    {
        if (!UIManager.Instance.MayOpen(mAchievePage))
            return;
        mAchievePage.SetActive(true);
        (mAchievements, mCurScore) = (achievements, curScore);
        mAchieveSingleElement.SetActive(false);
        mAchieveDoubleElement.SetActive(false);
        // Even positions copy the single element and odd ones the double. The first has no line,
        // as no milestone stands before it.
        foreach (var (i, achievement) in achievements.Index())
            UIManager.Instance.AddChildElementByTemplete(i % 2 == 0 ? mAchieveSingleElement : mAchieveDoubleElement, $"{achievement.ID}", reuse: true)
                .Get<UGUI_FameAchieveElement>()!.setAchieve(achievement.Actived, hasLine: i > 0, (int)achievement.Score);

        // Room on both sides lets the first and the last one rest in the middle.
        mAchieveGrid.Margin = (AchieveWidth, 0, AchieveWidth, 0);
        UIManager.Instance.ReCalculateGridRect(mAchieveGrid);
        // The first inactive one in the list's order, the last one when all are active, and null
        // for an empty list.
        nextActiveAchieve = achievements.Find(static a => !a.Actived) ?? achievements.LastOrDefault();
        // Each index moves the strip one width to the left: index 2 gives −420, which onStripMoved
        // turns back into 2. For an empty list IndexOf gives −1, which Max raises to 0.
        mAchieveGrid.Get<Rect>()!.Position = new Vector2(-AchieveWidth * Math.Max(0, achievements.IndexOf(nextActiveAchieve!)), 0);
        mAchieveDescText.Text = $"Highest Fame Points Record: <color=#74B2E1>{curScore:N0}</color>";
        Describe(nextActiveAchieve);
    }

    [Hears]
    private void onActiveHallOfFameAchievement(int achiID, SysError result)
    {
        if (achieveRefusals.Tell(result))
            return;
        mAchieveBtnEffect.SetActive(true);
        GameManager.Instance.disableGameObject(mAchieveBtnEffect, AchieveEffectTime, mAchieveBtnEffect.Parent);
        Message.Instance.sendNotice("Success!");
        // The new state comes from these answers: the strip, the tiers with the total bonus, and
        // the cards.
        Client?.getHallOfFameAchievements();
        Client?.getHallOfFameHandbookTypes();
        ClientData.CardsData.getCards(true);
    }

    private void Describe(Milestone? achievement)
    {
        mAchieveBtn.SetActive(achievement is { Actived: false });
        // A later milestone shows its button but can't be activated before its turn. The next one
        // also needs the points: with 120, one at 100 can be pressed and one at 150 can't. With no
        // milestone the score comparison is false.
        mAchieveBtn.IsInteractable = achievement == nextActiveAchieve && achievement?.Score <= mCurScore;
        mAchievedImage.SetActive(achievement is { Actived: true });
        mAchieveNumberText.Text = achievement is null ? "" : $"Obtain <color=#FFD91C>{achievement.Score:N0}</color> Fame Points\n"
            + string.Concat(achievement.MagicAttributes.Select(static bonus =>
                $" Team {MagicAttributeConverter.convertString(bonus.Key)} <color=#FF6F17>+{UGUI_HeroEquipUI.GetEquipValueByAttr(bonus.Key, bonus.Value)}</color> "));
    }

    private void ShowBonuses(IEnumerable<KeyValuePair<MagicAttribute, int>>? bonuses)
    {
        // Null means that nothing has been loaded and opens no page, whereas an empty sequence
        // opens it with mEmptyDesc.
        if (bonuses is null)
            return;
        mPropertyPage.SetActive(true);
        // The sequence is walked here and again by Fill, so it must allow being enumerated twice.
        mEmptyDesc.SetActive(!bonuses.Any());
        UIManager.Instance.Fill(mPropertyGrid, mPropertyElement.Object, "bonus", bonuses, static (Label line, KeyValuePair<MagicAttribute, int> bonus) =>
            line.Text = LineOf(bonus.Key, bonus.Value));
    }
}
