/*
 * Shows one skill of the hero with its level, its cost, its gain and the reason why it can't be
 * raised, and asks the server to raise it on a press. Attach stores the skill info, the level and
 * whether there is a next one; the press and the tips later work from these fields. A press goes
 * through UpGradeSkill, which checks the feature, the hero and the level, asks first where hero
 * shards are needed, and ends in onClickOk. The tips box stays open only while the cell is held
 * and closes when the cell is disabled.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>A skill of the player's hero, with what its next level costs. What it does is told while the cell is held.</summary>
public sealed class UGUI_SkillLevelUpTipsGrid : UGUI_SkillTipsGrid, IPress
{
    /// <summary>The box that tells more.</summary>
    public UGUI_SkillTipsGrid? skillTips;
    public Label mLevel = null!;
    public Label mCost = null!;
    public SceneObject mGoldCostObj = null!;
    public SceneObject mFragCostObj = null!;
    public Label mCostSkillText = null!;
    public Button mLevelUpButton = null!;

    /// <summary>Covers a skill that the hero doesn't have yet.</summary>
    public Image disableImg = null!;

    /// <summary>Why the skill can't be learned.</summary>
    public Label disable = null!;

    /// <summary>What the next level brings.</summary>
    public Label mGain = null!;

    private int skillLevel;
    private bool isMaxLevel;

    public SkillUpgrade.CardSkillInfo? MySkillInfo { get; private set; }

    /// <param name="skillIndex">The skill's place among the hero's.</param>
    public void Attach(SkillUpgrade.CardSkillInfo upskillInfo, int skillIndex)
    {
        MySkillInfo = upskillInfo;
        var skill = SkillTemplateSet.Instance.getSkillTemplate(upskillInfo.SrcSkillID);
        if (skill.ID == -1)
            return;
        Attach(skill.ID);
        mDesc.Show(KindOf(skillIndex));
        (skillLevel, isMaxLevel) = (skill.Level, upskillInfo.DstSkillID == -1);
        mLevel.Text = $"{skillLevel}";
        // Needs both an unlocked skill and a hero of the quality asked for. Without a current hero
        // the comparison with null is false, so the cell counts as not ready.
        var isReady = upskillInfo.Actived && UGUI_HeroUIBase.currentCard?.Quality >= upskillInfo.Quality;
        disable.Text = !upskillInfo.Actived ? $"Evolve to {Card.GetQualityName(upskillInfo.ActiveQuality)} to unlock"
            : !isReady ? $"Evolve to {Card.GetQualityName(upskillInfo.Quality)} to upgrade"
            : "";
        // At the highest level there is no next skill, so cost and gain stay hidden even though
        // the hero is ready.
        SetLevelUpCost(upskillInfo, isReady && !isMaxLevel);
        mGain.Text = isReady && !isMaxLevel ? GainOf(skill) : "";
        SetSkillState(upskillInfo.Actived);
        mLevelUpButton.SetActive(isReady);

        // The lesson points at one that works now.
        if (upskillInfo.CanUpgrade)
            mLevelUpButton.Object.GetOrAdd<GuidePriorObject>();
        else
            mLevelUpButton.Object.Get<GuidePriorObject>()?.Destroy();
        // Takes in inactive children too, as the button may have just been switched off and would
        // otherwise keep an old colour when it comes back.
        foreach (var part in mLevelUpButton.Object.GetInChildren<Graphic>(withInactive: true))
            part.Look = FeatureGate.Skills.IsOpen ? null : Looks.Grey;
    }

    public void OnPressed() => UpGradeSkill();

    public void OnPointerDown(Pointer pointer)
    {
        if (MySkillInfo is { } skill)
            skillTips?.ShowAt(skill.SrcSkillID, Object, isMaxLevel);
    }

    public void OnPointerUp(Pointer pointer) => HideTips();

    public void OnPointerCancel(Pointer pointer) => HideTips();

    public override void Clear()
    {
        base.Clear();
        mCost.Text = mLevel.Text = "";
        mLevelUpButton.SetActive(false);
    }

    protected override void OnDisable() => HideTips();

    /// <summary>"Damage 160% (+3.2%)", or in the skill's own words what else the next level changes.</summary>
    private static string GainOf(SkillTemplate skill)
    {
        var (now, gain) = (skill.CurrentHurtValue, skill.NextHurtValue);
        // Puts the present value before the gain: with 160% now and a gain of 3.2%, "+3.2%" in the
        // text becomes "160% (+3.2%)". If either value is empty, or the gain says what something
        // becomes, there is nothing to add up and the skill's own text is used.
        return now.Length == 0 || gain.Length == 0 || gain.Contains(SkillNumbers.Becomes)
            ? skill.GrowingText
            : UGUI_HeroSkill.GetDescribeBySkillTypeAndValue(skill.IncreaseVariable, gain).Replace($"+{gain}", $"{now} (+{gain})");
    }

    private void HideTips() => skillTips.SetActive(false);

    private void SetLevelUpCost(SkillUpgrade.CardSkillInfo skillinfo, bool canLearn)
    {
        mGoldCostObj.SetActive(canLearn && skillinfo.Gold > 0);
        mCost.Text = $"{skillinfo.Gold:N0}";
        mFragCostObj.SetActive(canLearn && skillinfo.Materials.Count > 0);
        // Only the first material is counted here; with no materials the text is empty.
        mCostSkillText.Text = $"{skillinfo.Materials.FirstOrDefault()?.ItemNum}";
    }

    private void SetSkillState(bool state)
    {
        mLevel.SetActive(state);
        mLevelUpButton.IsInteractable = !isMaxLevel;
        disableImg.SetActive(!state);
        mIcon?.Look = state ? null : Looks.Grey;
    }

    private void UpGradeSkill()
    {
        if (!FeatureGate.Skills.LetPass())
            return;
        if (UGUI_HeroUIBase.currentCard is not { } card || MySkillInfo is not { } skill)
            return;
        GuideStepBase.TryComplete("GuideStepSkill.TryCompleteStep10");
        // A skill may reach the hero's level but not pass it: at hero level 5, a skill at 4 goes
        // on and one at 5 is refused.
        if (isMaxLevel || skillLevel >= card.Level)
        {
            Message.Instance.sendNotice("Skill level cannot exceed the hero level.");
            return;
        }

        UGUI_HeroSkill.mCurObj = mStartTemplete;
        // SetLevelUpCost switched this part on only if materials are needed, so its state decides
        // whether the player is asked first.
        if (mFragCostObj.IsSwitchedOn)
        {
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = "Hero shards need to upgrade this skill, do you want to continue?",
                callback = onClickOk,
            });
        }
        else
        {
            onClickOk(true, false);
        }
    }

    private void onClickOk(bool isClickOk, bool isSelect)
    {
        // The box may be answered much later, so the hero and the skill are read again; without
        // either, or on a refusal, nothing is sent.
        if (isClickOk && UGUI_HeroUIBase.currentCard is { } card && MySkillInfo is { } skill)
            GameUpdate.Instance.Client?.skillUpgrade(card.Index, skill.SrcSkillID);
    }
}
