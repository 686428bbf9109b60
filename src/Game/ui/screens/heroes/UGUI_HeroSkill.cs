/*
 * Shows a hero's skills with the points left to raise them, and tells the player what an upgrade
 * brought. RequestCardSkillInfo asks for the data, and GetCardSkillUpgradeInfo fills the points,
 * the timer and the cells from it. The data is asked for again when the timer ends or resources
 * were bought. The handlers listen from OnEnable to OnDisable, and isLearning links a sent upgrade
 * with the change of strength that follows it.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of a hero's skills, where they learn new levels.</summary>
public sealed partial class UGUI_HeroSkill : Component
{
    private const float EffectTime = 0.5f;

    public GridLayout skillGrid = null!;

    /// <summary>Copied for every skill.</summary>
    public SceneObject skillGridTemeplate = null!;
    public Label mSkillPoint = null!;

    /// <summary>Tells when another point comes.</summary>
    public UGUI_TimeMeterComponent mNextPoint = null!;

    private readonly Scope whileShown = new();
    private readonly List<UGUI_SkillLevelUpTipsGrid> cells = [];

    /// <summary>An upgrade was asked for and isn't answered yet. The server also tells the strength to whoever comes back after a lost connection.</summary>
    private bool isLearning;

    private static Client? Client => GameUpdate.Instance.Client;

    /// <summary>What a skill of a type changes, in words.</summary>
    /// <param name="value">How much.</param>
    public static string GetDescribeBySkillTypeAndValue(int type, string value) => type switch
    {
        0 => $"Fight enemies that are level {value} or lower",
        1 or 7 or 8 or 9 or 10 => $"Damage +{value}",
        2 => $"Healing +{value}",
        3 => $"HP after regeneration +{value}",
        4 => $"Damage Absorption +{value}",
        5 => $"Shield HP +{value}",
        6 => $"Damage Reduction +{value}",
        11 => $"Attack +{value}",
        12 => $"Attack Speed +{value}",
        13 => $"Armor Reduction +{value}",
        14 => $"Armor Increase +{value}",
        15 => $"Spray Damage +{value}",
        16 => $"Recovery Speed +{value}",
        17 => $"Slow Effect +{value}",
        18 => $"Transformation Percentage +{value}",
        19 => $"Movement Speed +{value}",
        20 => $"HP +{value}",
        21 => $"Dodge Increase +{value}",
        22 => $"Dodge Reduction +{value}",
        23 => $"Attack Reduction +{value}",
        24 => $"Crit Damage Increase +{value}",
        25 => $"Effect Power +{value}",
        26 => $"Trigger Chance +{value}",
        _ => "",
    };

    public void RequestCardSkillInfo(Card? card)
    {
        if (card is not null)
            Client?.getCardSkillUpgradeInfo(card.Index);
    }

    /// <summary>Shows the skills; places without one are left out.</summary>
    public void GetCardSkillUpgradeInfo(int cardID, int skillPoint, int maxSkillPoint, int nextSkillPointTime, List<SkillUpgrade.CardSkillInfo> skills)
    {
        mSkillPoint.Text = $"{skillPoint}/{maxSkillPoint}";
        // Less than one means that there is no wait to count down. Otherwise the meter is given
        // the name of OnNextPoint, so that method has to keep the parameter the meter hands over.
        if (nextSkillPointTime < 1)
            mNextPoint.Rest();
        else
            mNextPoint.SetMeter("next in ", "", nextSkillPointTime, Object, nameof(OnNextPoint));
        // Places without a skill are removed before numbering, so the numbers have no gaps: source
        // IDs 11, -1 and 13 give cells 0 and 1, and 13 is cell 1.
        UIManager.Instance.Fill(cells, skillGridTemeplate, [.. skills.Where(static s => s.SrcSkillID != -1).Index()], static (cell, skill) =>
        {
            cell.Object.Name = $"{skill.Index}";
            cell.Attach(skill.Item, skill.Index);
        });
        // The tutorial step is reported once: the flag is cleared right after, so later refills
        // pass by.
        if (Object.GetInParents<UGUI_HeroDetailInfoUI>() is { bGuideSkill: true } window)
        {
            GuideStepBase.TryComplete("GuideStepSkill.TryCompleteStep9");
            window.bGuideSkill = false;
        }
    }

    /// <summary>
    /// The point isn't added here; the whole state is asked for again, which also sets the timer
    /// for the next one.
    /// </summary>
    public void OnNextPoint(SceneObject meter) => RequestCardSkillInfo(UGUI_HeroUIBase.currentCard);

    /// <summary>
    /// Does nothing without a mCurObj, which is cleared both when the page appears and when it
    /// goes.
    /// </summary>
    public void upgradeSkillEffect()
    {
        if (mCurObj is not { } effect)
            return;
        effect.SetActive(true);
        GameManager.Instance.disableGameObject(effect, EffectTime, effect.Parent);
    }

    /// <summary>
    /// Starts without a pending upgrade: an answer that came while the page was hidden wasn't
    /// heard, and the flag would otherwise stay set.
    /// </summary>
    protected override void OnEnable()
    {
        (mCurObj, isLearning) = (null, false);
        Listen(whileShown);
    }

    protected override void OnDisable()
    {
        // The same scope is filled again by the next OnEnable; without the disposal, handlers
        // would run for a hidden page.
        whileShown.Dispose();
        mCurObj = null;
    }

    [Hears(nameof(BuyResourcesMessage.Instance.CallbackFunction))]
    private void BuyResourceCallBack() => RequestCardSkillInfo(UGUI_HeroUIBase.currentCard);

    /// <summary>
    /// The or-assignment keeps the flag while other requests follow the upgrade; only the answer or
    /// a new OnEnable clears it.
    /// </summary>
    [Hears(nameof(Client.OnAsked))]
    private void NoteLesson(Request question) => isLearning |= question is C2S_SkillUpgrade;

    /// <summary>
    /// The result isn't looked at: a refused upgrade ends the waiting as well.
    /// </summary>
    [Hears]
    private void onSkillUpgrade(SysError result) => isLearning = false;

    /// <summary>
    /// A gain in battle points is announced whatever caused it. Zero or a loss is told as a plain
    /// success, and just while an upgrade is pending, so the change has to arrive before
    /// onSkillUpgrade clears the flag.
    /// </summary>
    [Hears]
    private void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (attrType != ModifiedAttributeType.MAT_BattlePoint)
            return;
        if (value > 0)
            Message.Instance.sendHighNotice($"Vemt: +{value:N0}");
        else if (isLearning)
            Message.Instance.sendNotice("Upgraded");
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>Lights up the cell of the skill that was to learn last.</summary>
        public SceneObject? mCurObj;
    }
}
