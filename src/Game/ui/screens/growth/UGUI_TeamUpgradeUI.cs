using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Celebrates a new level of the player and lists what it opens.</summary>
public sealed partial class UGUI_TeamUpgradeUI : UGUI_UIBase
{
    public SceneObject? mUIPanel;

    /// <summary>A press within these seconds was meant for what the window covers.</summary>
    private const double CloseDelay = 0.6;

    /// <summary>Beginners are on their way to the next battle, and are taught when they come by.</summary>
    internal const int FirstLevelInCity = 8;

    private Label BeforeLevel = null!;
    private Label AfterLevel = null!;
    private SceneObject mElement = null!;
    private GridLayout mGrid = null!;

    /// <summary>Says that a click leads on, once it does.</summary>
    private SceneObject mHint = null!;
    private bool openAnimationIsEnd;
    private bool canClose;

    public override void OpenWindow()
    {
        CurrentType = UpgradeType.Team;
        base.OpenWindow();
        PlayWindowAnimation();
        canClose = false;
        mHint.SetActive(false);
        StopRoutines();
        Run(AllowClosing());
        mElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        InitTeamUpgrade();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        CurrentType = UpgradeType.None;
        readGrade = preTeamGrade;
    }

    public override void ActiveWhenOpen()
    {
        base.ActiveWhenOpen();
        PlayWindowAnimation();
        InitTeamUpgrade();
    }

    public override void OnLogout()
    {
        base.OnLogout();
        preTeamGrade = -1;
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        if (!openAnimationIsEnd || !canClose)
            return;
        base.OnGetClickBtnMsg(obj);
        CloseSelf();

        // Nobody is taken away from what they do.
        if (!UGUI_MainUI.Teaches)
            return;
        UIManager.Instance.getUI<UGUI_MainUI>("MainUI")?.setGuideData();
        if (Global.player?.Level >= FirstLevelInCity)
            UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI")?.InviteToCity();
    }

    /// <summary>The opening animation is over.</summary>
    public void ActivateClickButton() => openAnimationIsEnd = true;

    /// <summary>Shows what the player has gained, and then what opens.</summary>
    /// <param name="list">A line a feature: icon, name, description and opening level, with bars between them.</param>
    internal void ShowFeatures(string list)
    {
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        if (TeamUpgradeSet.Instance.calcLevelUpFinalVality(readGrade, preTeamGrade) is > 0 and var stamina)
            Add("boots", $"Stamina +{stamina}", "It came with your new level.", 0);
        foreach (var line in list.Replace("\r", "").Split('\n'))
        {
            if (line.Split('|') is not [var icon, var name, var description, var level, ..]
                || !int.TryParse(level, NumberStyles.Integer, CultureInfo.InvariantCulture, out var openLevel)
                || openLevel <= readGrade)
            {
                continue;
            }

            Add(icon, name, description, openLevel);
        }
    }

    private void Add(string icon, string name, string description, int openLevel) =>
        UIManager.Instance.AddChildElementByTemplete(mElement, "item").Get<UGUI_TeamUpgradeElement>()?.Show(icon, name, description, openLevel, preTeamGrade >= openLevel);

    private void PlayWindowAnimation()
    {
        openAnimationIsEnd = mUIPanel is null;
        if (mUIPanel is null)
            return;
        var tween = TweenScale.Begin(mUIPanel, 0.2f, Vector3.One);
        tween.from = new Vector3(0.5f, 0.5f, 1);
        tween.Easing = Easing.Out;
        tween.Receiver = Object;
        tween.FinishMessage = nameof(ActivateClickButton);
        tween.ResetToBeginning();
    }

    private IEnumerator<Wait?> AllowClosing()
    {
        yield return Wait.Seconds(CloseDelay);
        canClose = true;
        mHint.SetActive(true);
    }

    private void InitTeamUpgrade()
    {
        ShowAllGradeData();
        ShowFeatures("");
        StopRoutine(nameof(getUpgradeText));
        Run(getUpgradeText());
    }

    private void ShowAllGradeData()
    {
        preTeamGrade = Global.player?.Level ?? preTeamGrade;
        BeforeLevel.Text = $"Lv.{preTeamGrade - 1}";
        AfterLevel.Text = $"Lv.{preTeamGrade}";
    }

    private IEnumerator<Wait?> getUpgradeText()
    {
        var request = Runtime.Single<Web>().Get($"{Global.webApiUrl}lvlup?l={preTeamGrade}");
        yield return request;
        if (request.Error == WebError.None)
            ShowFeatures(request.Text);
    }
}
