/*
 * Explains skills, runes and states in one shared box. Pressing a skill or rune button only notes
 * the press and a due time; ShowHeldDescription, which has to be called again and again meanwhile,
 * opens the box once that time is past, and letting go closes it. Clicking a state opens the box
 * at once and leaves closing it to a routine. Both ways end in ShowDescription and
 * HideDescription, which keep mIsShowDesc in step with the box.
 */
using ClientCore;
using Engine;

namespace Game;

// What a skill or rune does, for whoever holds its button, and what acts on a hero, for whoever presses its icon.
public partial class UGUI_FightUI
{
    /// <summary>
    /// In seconds, counted from the press.
    /// </summary>
    private const double ReadingDelay = 2;

    private readonly int mMaxContentWidth = 280;

    private SceneObject mSkillDescObj = null!;
    private Image mSkillDescBg = null!;
    private Label mSkillName = null!;
    private Label mSkillDesc = null!;
    private bool mPressedSkill;
    private bool mPressedRune;
    private int mPressedSkillID = -1;
    private double mPressedTime;
    private bool mIsShowDesc;

    /// <summary>The last press was there to read, not to use the rune.</summary>
    private bool isRuneRead;

    /// <summary>Goes on while a state is read of.</summary>
    private Routine? explaining;

    public void onShowSkillDesc(int nSkillID)
    {
        // Another id changes nothing, so an earlier press and its due time stay as they were.
        if (nSkillID is not (2 or 3 or 10))
            return;
        (mPressedSkill, mPressedSkillID) = (true, nSkillID);
        WaitForReader();
    }

    public void onHideSkillDesc()
    {
        mPressedSkill = false;
        HideDescription();
    }

    public void onShowRuneDesc()
    {
        (mPressedRune, isRuneRead) = (true, false);
        WaitForReader();
    }

    /// <summary>
    /// The tuple reads mIsShowDesc before HideDescription clears it; the other way round isRuneRead
    /// would always be false.
    /// </summary>
    public void onHideRuneDesc()
    {
        (mPressedRune, isRuneRead) = (false, mIsShowDesc);
        HideDescription();
    }

    /// <summary>Tells of a state for as long as reading takes; whoever presses it again has read it.</summary>
    /// <param name="icon">Named as its picture.</param>
    public void onClickState(SceneObject icon)
    {
        var head = icon.GetInParents<UGUI_FightUIHeadElement>();
        // An icon outside a head belongs to the hero being looked at, one inside a head to the
        // actor registered with it.
        var hero = head is null ? Hero : mDict.Values.FirstOrDefault(known => known.element == head)?.actor;
        if (hero?.SkillBehind(icon.Name) is not { } skill)
            return;
        // Has to be read before the box is hidden. The same name means a second press, which only
        // closes; another state's name replaces the text.
        var isRead = mIsShowDesc && mSkillName.Text == skill.Name;
        HideDescription();
        if (isRead)
            return;
        ShowDescription(skill.Name, skill.Text.Split('\n')[0]);
        // Stored after ShowDescription, which stops the routine held here; in the other order the
        // new routine would be stopped at once.
        explaining = Run(HideOnceRead());
    }

    private IEnumerator<Wait?> HideOnceRead()
    {
        // One second to notice the box, then a share for each character, so longer texts stay
        // longer.
        yield return Wait.Seconds(1 + mSkillDesc.Text.Length * StoryDialogUI.ReadingPace);
        HideDescription();
    }

    /// <summary>
    /// A press at second 10 is due once the clock has passed 12.
    /// </summary>
    private void WaitForReader() => (mIsShowDesc, mPressedTime) = (false, Clock.Time + ReadingDelay);

    private void HideDescription()
    {
        mIsShowDesc = false;
        mSkillDesc.Text = "";
        mSkillDescObj.SetActive(false);
    }

    private void ShowHeldDescription()
    {
        // An open box is not filled again on later calls.
        if (mIsShowDesc || Clock.Time <= mPressedTime)
            return;
        if (mPressedSkill)
            showSkillDesc(mPressedSkillID);
        // With both held the skill comes first; the rune gets its turn only if the skill had
        // nothing to show.
        if (mPressedRune && !mIsShowDesc)
            showRuneDes();
    }

    private void showSkillDesc(int nSkillID)
    {
        if (mMainActor?.SkillDict.GetValueOrDefault(nSkillID) is not { } skill)
            return;
        var row = SkillTemplateSet.Instance.getSkillTemplate(skill.ID);
        ShowDescription(row.Name, row.Text.Split('\n')[0]);
    }

    private void showRuneDes()
    {
        if (!mRuneIcon.Object.IsActive)
            return;
        // A rune set for the whole battle goes before the hero's own, and the description is asked
        // for accordingly.
        var isShared = Global.mCurentRuneType != RuneType.RT_None;
        var rune = isShared ? Global.mCurentRuneType : mMainActor?.mHaveRuneType ?? RuneType.RT_None;
        ShowDescription(DungeonManager.GetRuneNameByType(rune), DungeonManager.GetRuneDesByType(!isShared, rune));
    }

    private void ShowDescription(string name, string text)
    {
        explaining?.Stop();
        mIsShowDesc = true;
        mSkillDescObj.SetActive(true);
        (mSkillName.Text, mSkillDesc.Text) = (name, text);
        // The width comes first because the preferred height depends on where lines wrap. The text
        // gets 280 - 40 = 240.
        mSkillDesc.Rect.Width = mMaxContentWidth - 40;
        var height = mSkillDesc.PreferredHeight;
        // A text 60 high in font size 20 gives a background of 60 + 90 - 20 = 130.
        mSkillDescBg.Rect.Size = new(mMaxContentWidth, height + 90 - mSkillDesc.FontSize);
        // The name is placed from the measured height, so it stays 10 beyond the text however many
        // lines there are.
        mSkillName.Rect.Position = mSkillName.Rect.Position with { Y = mSkillDesc.Rect.Position.Y + 10 + height };
    }
}
