using ClientCore;
using Engine;

namespace Game;

/// <summary>What a skill or rune does, for whoever holds its button, and what acts on a hero, for whoever presses its icon.</summary>
public sealed class SkillDescription : Component
{
    private const double ReadingDelay = 2;
    private readonly int mMaxContentWidth = 280;

    private Label mSkillName = null!;
    private Label mSkillDesc = null!;

    /// <summary>The key of the skill whose button is held.</summary>
    private int? mPressedSkillID;
    private bool mPressedRune;

    /// <summary>From when on whoever still holds a button wants to read.</summary>
    private double mPressedTime;
    private bool mIsShowDesc;

    /// <summary>Goes on while a state is read of.</summary>
    private Routine? explaining;

    private UGUI_FightUI Screen => Object.GetInParents<UGUI_FightUI>()!;

    public void HoldSkill(int key)
    {
        mPressedSkillID = key;
        WaitForReader();
    }

    public void LetGoOfSkill()
    {
        mPressedSkillID = null;
        Hide();
    }

    public void HoldRune()
    {
        mPressedRune = true;
        WaitForReader();
    }

    /// <returns>Whether it was held to read, not to use the rune.</returns>
    public bool LetGoOfRune()
    {
        var isRead = mIsShowDesc;
        mPressedRune = false;
        Hide();
        return isRead;
    }

    /// <summary>Called in every physics step, also while nothing is shown.</summary>
    public void ShowWhatIsHeld()
    {
        if (mIsShowDesc || Clock.Time <= mPressedTime)
            return;
        if (mPressedSkillID is { } key && Screen.mMainActor?.SkillDict.GetValueOrDefault(key) is { } skill)
            Show(SkillTemplateSet.Instance.getSkillTemplate(skill.ID));
        else if (mPressedRune && Screen.GetIconActive())
            showRuneDes();
    }

    /// <summary>Tells of a state for as long as reading takes; whoever presses it again has read it.</summary>
    /// <param name="skill">What has brought it.</param>
    public void Explain(SkillTemplate skill)
    {
        var isRead = mIsShowDesc && mSkillName.Text == skill.Name;
        Hide();
        if (isRead)
            return;
        Show(skill);
        explaining = Run(HideOnceRead());
    }

    private IEnumerator<Wait?> HideOnceRead()
    {
        yield return Wait.Seconds(1 + mSkillDesc.Text.Length * StoryDialogUI.ReadingPace);
        Hide();
    }

    private void WaitForReader() => (mIsShowDesc, mPressedTime) = (false, Clock.Time + ReadingDelay);

    private void Hide()
    {
        mIsShowDesc = false;
        mSkillDesc.Text = "";
        Object.SetActive(false);
    }

    private void showRuneDes()
    {
        var isShared = Global.mCurentRuneType != RuneType.RT_None;
        var rune = isShared ? Global.mCurentRuneType : Screen.mMainActor?.mHaveRuneType ?? RuneType.RT_None;
        Show(DungeonManager.GetRuneNameByType(rune), DungeonManager.GetRuneDesByType(!isShared, rune));
    }

    private void Show(SkillTemplate skill) => Show(skill.Name, skill.Text.Split('\n')[0]);

    private void Show(string name, string text)
    {
        explaining?.Stop();
        mIsShowDesc = true;
        Object.SetActive(true);
        (mSkillName.Text, mSkillDesc.Text) = (name, text);
        mSkillDesc.Rect.Width = mMaxContentWidth - 40;
        var height = mSkillDesc.PreferredHeight;
        Get<Rect>()!.Size = new(mMaxContentWidth, height + 90 - mSkillDesc.FontSize);
        mSkillName.Rect.Position = mSkillName.Rect.Position with { Y = mSkillDesc.Rect.Position.Y + 10 + height };
    }
}
