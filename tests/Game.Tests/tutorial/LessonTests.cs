using World;

namespace Game.Tests;

/// <summary>Each lesson is played from its first word to its last, against the world.</summary>
public sealed class LessonTests : IDisposable
{
    private readonly WorldHost world = new(WorldContent.FromFolder(ContentFiles.Folder));
    private readonly HeadlessGame game;

    public LessonTests()
    {
        Assert.Equal("full", world.Ask(static w => w.StartState = "full").Result);
        game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI");
        game.Enter("Ann");
        GuideManager.Instance.InitManager();
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        game.UntilOpen("MainUI");
    }

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    /// <summary>What is lit is pressed, and leads to the next button or to the end of the lesson.</summary>
    [Theory]
    [InlineData("GuideStepDailyTask.TryCompleteStep1", "DailyAchieve_Btn")]
    [InlineData("GuideStepFriend.TryCompleteStep1", "07_Friend_Btn request")]
    [InlineData("GuideSign.TryCompleteStep1", "Sign")]
    [InlineData("GuideSupport.TryCompleteStep1", "06_HeroFormation_Btn 3")]
    [InlineData("GuideAchieve.TryCompleteStep1", "03_Achieve_Btn")]
    [InlineData("GuideStepEquipRefine.TryCompleteStep1", "07_EquipBag_Btn refine item0 closeButton")]
    [InlineData("GuideStepSkill.TryCompleteStep4", "06_HeroFormation_Btn infoBtn skill add")]
    [InlineData("GuideOrg.TryCompleteStep1", "12_Guild_Btn")]
    [InlineData("GuideVemtRefine.TryCompleteStep1", "06_HeroFormation_Btn equip4")]
    [InlineData("GuideRecycle.TryCompleteStep1", "09_Recycle_Btn equipReset")]
    [InlineData("GuideEquipUpstar.TryCompleteStep1", "07_EquipBag_Btn starup")]
    [InlineData("GuideHallOfFame.TryCompleteStep1", "halloffame_btn btn")]
    [InlineData("GuideGem.TryCompleteStep1", "jewel_Btn")]
    [InlineData("GuideSpecialEquip.TryCompleteStep1", "specialBtn")]
    [InlineData("GuideTraining.TryCompleteStep1", "trainingBtn")]
    public void ALessonLeadsToItsFeature(string firstStep, string buttons)
    {
        GuideStepBase.Begin(firstStep);
        foreach (var button in buttons.Split(' '))
        {
            Listen(() => GuideManager.Instance.GetMaskPanelButtons()?.Name == button);
            game.Click(button);
        }

        Listen(() => GameUpdate.Instance.Get<GuideStepBase>() is null);
        game.Until(static () => !GuideUI.Instance!.mMaskPanel.Object.IsActive);
    }

    [Fact]
    public void WhoSkipsTheQuestsHasThemBehindThem()
    {
        Global.GuideStep = 14;
        GuideStepBase.Begin("GuideStepDailyTask.TryCompleteStep1");
        GameUpdate.Instance.Get<GuideStepBase>()!.onSkipGuide();
        Assert.Equal((17, null), (Global.GuideStep, GameUpdate.Instance.Get<GuideStepBase>()));
    }

    /// <summary>Reads all that is said until something is so.</summary>
    private void Listen(Func<bool> condition) => game.Until(() =>
    {
        if (GuideUI.Instance is { mTalkPanel.IsActive: true } guide)
            guide.OnClickMask();
        return condition();
    });
}
