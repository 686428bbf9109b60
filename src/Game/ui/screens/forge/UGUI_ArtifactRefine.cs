/*
 * Shows what the next refining of an artifact gives and costs, and asks the server to do it. Each
 * refining answer is kept in mInfo, which the click handlers and the preview read later. A
 * successful refining tells the gains, lets the head shine and asks for the info anew, which
 * brings the next step's costs.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>Refines an artifact, for gold, materials and others of its kind.</summary>
public sealed partial class UGUI_ArtifactRefine : ArtifactPage
{
    private const double EffectTime = 1.5;

    private static readonly Refusals<SysError> refusals = new("System Error")
    {
        [E_NoEnoughMaterial] = "Cannot refine, not enough Vemt Cell Nutrients.",
        [E_MaxLevel] = "Reached the highest refine level.",
    };

    public Label mRefineLevel = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeAttri = null!;
    public Label[] mAfterAttri = null!;

    /// <summary>Hidden at the highest level.</summary>
    public SceneObject[] mMaxHideObj = null!;
    public SceneObject mLimitText = null!;
    public Label mRefineCost = null!;
    public NeedList mNeeds = null!;
    public Button mPreviewBtn = null!;

    private HalidomSystem.RefiningInfo? mInfo;

    internal override FeatureGate Gate => FeatureGate.ArtifactRefining;

    /// <summary>
    /// GrowthPages.Work therefore asks for the info even while another page is chosen, and the
    /// answer sets the dot.
    /// </summary>
    internal override bool IsWatched => true;

    public override void Ask(Item piece) => Client?.getHalidomRefiningInfo(piece.Index);

    [Hears]
    public void onGetHalidomRefiningInfo(HalidomSystem.RefiningInfo info)
    {
        if (!Pages.IsAbout(info.ItemIndex) || Piece is not { } piece)
            return;
        mInfo = info;
        mRefineLevel.Text = $"Refine Level: {piece.RefiningLevel}";
        mBeforeAttri.ShowLines(info.CurAttributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value)));
        mAfterAttri.ShowLines(info.NextAttributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value)));
        mRefineCost.Text = $"{info.Gold:N0}";
        // Fills the list of needs and also says whether all of it is there, which decides about
        // the dot below.
        var isEnough = mNeeds.Show(piece, info.SelfCost, info.Materials);
        foreach (var part in mMaxHideObj)
            part.SetActive(!info.Max);
        mLimitText.SetActive(info.Max);
        mPreviewBtn.SetActive(info.ExtraInfo.Count > 0);
        Pages.ShowHint(this, isEnough && !info.Max);
        // Does nothing while another page is chosen, so an answer asked for the dot alone doesn't
        // switch pages.
        Pages.Show(this);
    }

    public void clickHalidomRefining()
    {
        if (Piece is not { } piece || mInfo is not { } info)
            return;
        // Checks the spare artifacts alone. A lack of other materials is left to the server, whose
        // refusal OnHalidomRefining tells.
        if (OwnedItems.SparesOf(piece.Template, piece.Index) < info.SelfCost)
            Message.Instance.sendNotice("Not enough materials.");
        else
            Client?.halidomRefining(piece.Index);
    }

    [Hears]
    public void OnHalidomRefining(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (refusals.Tell(result))
            return;
        var isShown = Pages.IsAbout(itemIndex);
        // mInfo still holds the answer last received, and a bonus is told if its level is the one
        // the artifact has now: at 5, that for 5 but not that for 3. For another artifact the
        // filter lets none through.
        Gains.Tell(Gains.Of(oldAttributes, newAttributes).Concat(Gains.Activated(mInfo?.ExtraInfo.Where(b => isShown && b.Level == Piece?.RefiningLevel))));
        if (!isShown)
            return;
        Pages.mHead.Shine(Pages.mHead.mUpstarEffect, EffectTime);
        Pages.TellGrowth();
        // TellGrowth renews the head and the window, but this page doesn't override ShowChange, so
        // its own numbers need a new answer.
        Client?.getHalidomRefiningInfo(itemIndex);
    }

    public void onClickPreview()
    {
        if (mInfo is { } info && Piece is { } piece)
            Pages.mPreviewPage.Show(info.ExtraInfo, piece.RefiningLevel);
    }
}
