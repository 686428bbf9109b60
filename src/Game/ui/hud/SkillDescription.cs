using ClientCore;
using Engine;

namespace Game;

/// <summary>What a skill or rune does, for whoever holds its button, and what acts on a hero, for whoever presses its icon.</summary>
public sealed class SkillDescription : Component
{
    private const double ReadingDelay = 2;
    private const int Width = 280;

    private Label mName = null!;
    private Label mText = null!;

    /// <summary>The key of the skill whose button is held.</summary>
    private int? heldSkill;
    private bool isRuneHeld;

    /// <summary>From when on whoever still holds a button wants to read.</summary>
    private double readingTime;
    private bool isShown;

    /// <summary>Goes on while a state is read of.</summary>
    private Routine? explaining;

    private UGUI_FightUI Screen => Object.GetInParents<UGUI_FightUI>()!;

    public void HoldSkill(int key)
    {
        heldSkill = key;
        WaitForReader();
    }

    public void LetGoOfSkill()
    {
        heldSkill = null;
        Hide();
    }

    public void HoldRune()
    {
        isRuneHeld = true;
        WaitForReader();
    }

    /// <returns>Whether it was held to read, not to use the rune.</returns>
    public bool LetGoOfRune()
    {
        var isRead = isShown;
        isRuneHeld = false;
        Hide();
        return isRead;
    }

    /// <summary>Called in every physics step, also while nothing is shown.</summary>
    public void ShowWhatIsHeld()
    {
        if (isShown || Clock.Time <= readingTime)
            return;
        if (heldSkill is { } key && Screen.mMainActor?.SkillDict.GetValueOrDefault(key) is { } skill)
            Show(SkillTemplateSet.Instance.getSkillTemplate(skill.ID));
        else if (isRuneHeld && Screen.GetIconActive())
            ShowRune();
    }

    /// <summary>Tells of a state for as long as reading takes; whoever presses it again has read it.</summary>
    /// <param name="skill">What has brought it.</param>
    public void Explain(SkillTemplate skill)
    {
        var isRead = isShown && mName.Text == skill.Name;
        Hide();
        if (isRead)
            return;
        Show(skill);
        explaining = Run(HideOnceRead());
    }

    private IEnumerator<Wait?> HideOnceRead()
    {
        yield return Wait.Seconds(1 + mText.Text.Length * StoryDialogUI.ReadingPace);
        Hide();
    }

    private void WaitForReader() => (isShown, readingTime) = (false, Clock.Time + ReadingDelay);

    private void Hide()
    {
        isShown = false;
        mText.Text = "";
        Object.SetActive(false);
    }

    private void ShowRune()
    {
        var isShared = Global.mCurentRuneType != RuneType.RT_None;
        var rune = isShared ? Global.mCurentRuneType : Screen.mMainActor?.mHaveRuneType ?? RuneType.RT_None;
        Show(DungeonManager.GetRuneNameByType(rune), DungeonManager.GetRuneDesByType(!isShared, rune));
    }

    private void Show(SkillTemplate skill) => Show(skill.Name, skill.Text.Split('\n')[0]);

    private void Show(string name, string text)
    {
        explaining?.Stop();
        isShown = true;
        Object.SetActive(true);
        (mName.Text, mText.Text) = (name, text);
        mText.Rect.Width = Width - 40;
        var height = mText.PreferredHeight;
        Get<Rect>()!.Size = new(Width, height + 90 - mText.FontSize);
        mName.Rect.Position = mName.Rect.Position with { Y = mText.Rect.Position.Y + 10 + height };
    }
}
