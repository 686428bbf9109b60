/*
 * Raises the stars of a piece and shows its stars, attributes and skill, with what the next star
 * costs. Ask requests the info, and onGetEquipUpgradeStarInfo fills the page from it. clickUpstar
 * notes the present stars and sends the request; onEquipUpgradeStar lets a star fly to its place
 * and, once it lands, lights it and asks for the info again. starsBefore carries the count from
 * the press to the answer.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>Stars of a piece of equipment, for materials and spare pieces of the same kind.</summary>
public sealed partial class UGUI_NormalUpstar : GrowthPage
{
    private const double EffectTime = 1.5;
    private const float FlightTime = 0.5f;

    private static readonly Refusals<SysError> refusals = new("System error") { [E_NoEnoughMaterial] = "Not enough materials. " };

    public Image[] mStarsBefore = null!;
    public Image[] mStarsAfter = null!;
    public SceneObject mStarsAfterParent = null!;
    public Picture mFullStarSprite = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeAttri = null!;
    public Label[] mAfterAttri = null!;
    public Label mSkillLabel = null!;
    public Button mBtn = null!;
    public SceneObject mMaxLevel = null!;
    public NeedList mNeeds = null!;

    /// <summary>Copied for a star that flies from the button to its place.</summary>
    public SceneObject mFlyingStar = null!;

    /// <summary>
    /// Taken at the press, since the piece may already have its new count when the answer comes.
    /// </summary>
    private int starsBefore;

    internal override FeatureGate Gate => FeatureGate.Stars;

    internal override bool IsWatched => true;

    public override void Ask(Item piece) => Client?.getEquipUpgradeStarInfo(piece.Index);

    [Hears]
    public void onGetEquipUpgradeStarInfo(EquipSystem.UpgradeStarInfo info)
    {
        if (!Pages.IsAbout(info.ItemIndex) || Piece is not { } piece)
            return;
        ShowStarRows(piece, info.Max);
        ShowSkill(info.Skills.FirstOrDefault());
        // With no attributes yet, the next ones stand at 0, so that both columns have the same
        // lines.
        mBeforeAttri.ShowLines(TextsOf(info.OldAttributes.Count > 0 ? info.OldAttributes : info.NewAttributes.Select(static a => KeyValuePair.Create(a.Key, 0))));
        mAfterAttri.ShowLines(TextsOf(info.NewAttributes));
        var isEnough = mNeeds.Show(piece, info.SelfCost, info.Materials);
        mBtn.SetActive(!info.Max);
        mMaxLevel.SetActive(info.Max);
        Pages.ShowHint(this, isEnough && !info.Max);
        Pages.Show(this);

        static IEnumerable<string> TextsOf(IEnumerable<KeyValuePair<MagicAttribute, int>> attributes) =>
            attributes.Select(static a => UGUI_HeroEquipUI.GetEquipStarUpAndTireValueStr(a.Key, a.Value));
    }

    public void clickUpstar()
    {
        // A press is ignored while the effect of the last star is still on.
        if (Piece is not { } piece || Pages.mHead.mUpstarEffect.IsSwitchedOn)
            return;
        starsBefore = piece.Star;
        Client?.equipUpgradeStar(piece.Index);
    }

    [Hears]
    public void onEquipUpgradeStar(int itemIndex, SysError result, int skillID, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (refusals.Tell(result))
            return;
        // If another piece is shown by now, the gains are told at once, without the flight.
        if (!Pages.IsAbout(itemIndex) || Piece is not { } piece)
        {
            Gains.Tell(oldAttributes, newAttributes);
            return;
        }

        var star = UIManager.Instance.AddChildElementByTemplete(mFlyingStar);
        star.Position = mBtn.Object.Position;
        star.DestroyAfter(FlightTime);
        // The gains are handed over as a callback with the shine of 1.5 seconds, while the star
        // lands after 0.5.
        Pages.mHead.Shine(Pages.mHead.mUpstarEffect, EffectTime, () => Gains.Tell(oldAttributes, newAttributes));
        Run(BezierCurve.Instance.Fly(star, Pages.mHead.AwaitStar(piece, starsBefore), FlightTime));
        // The info is asked for only after the flight; sooner, the rows could be redrawn with the
        // new star before it lands.
        After(FlightTime, () =>
        {
            Pages.mHead.LightStar(Piece ?? piece);
            Pages.TellGrowth();
            Client?.getEquipUpgradeStarInfo(itemIndex);
        });
    }

    private void ShowStarRows(Item piece, bool isMax)
    {
        mStarsAfterParent.SetActive(!isMax);
        for (var i = 0; i < mStarsBefore.Length; i++)
        {
            // A star that the piece has is shown even beyond the places for its quality.
            var isThere = i < piece.Star || i < UGUI_EquipTipsGrid.PlacesFor(piece.Quality);
            mStarsBefore[i].SetActive(isThere);
            mStarsAfter[i].SetActive(isThere);
            mStarsBefore[i].OverridePicture = i < piece.Star ? mFullStarSprite : null;
            // One star more than the row before: with 2 stars that row fills places 0 and 1, and
            // this one 0, 1 and 2.
            mStarsAfter[i].OverridePicture = i <= piece.Star ? mFullStarSprite : null;
        }
    }

    private void ShowSkill(EquipSystem.UpgradeStarInfo.SkillInfo? info)
    {
        // No skill at all and an ID of 0 or less both hide the line.
        mSkillLabel.SetActive(info is { SkillID: > 0 });
        if (info is not { SkillID: > 0 })
            return;
        var skill = SkillTemplateSet.Instance.getSkillTemplate(info.SkillID);
        mSkillLabel.Text = info.Enabled
            ? $"<color=#FFAA42FF>{skill.Name} Lv.{skill.Level}: {skill.CurrentHurtValue}</color>"
            : $"{info.Star}-Star Skill: {skill.Name} Lv.{skill.Level}: {skill.CurrentHurtValue}";
        foreach (var image in mSkillLabel.Object.GetInChildren<Image>())
            image.Look = info.Enabled ? null : Looks.Grey;
    }
}
