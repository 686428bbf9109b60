namespace Game;

/// <summary>Teaches to let the heroes fight by themselves. Until the player does, everybody stands still.</summary>
public sealed class GuideAutoFight : GuideStepBase
{
    public void TryCompleteStep()
    {
        if (Battle.Current is { } battle)
            Scope.Add(battle.Pause(this));
        Talk(TryCompleteStep1);
    }

    public void TryCompleteStep1()
    {
        UIManager.Instance.RecoverFightUIInfo();
        Light("FightUI", "autoFightBtn", 180, "Click Auto-Battle");
    }

    public void TryCompleteStep3()
    {
        Global.GuideAutoFight = true;
        GuideData.Instance.SaveGuideData();
        End();
    }

    public override void onSkipGuide()
    {
        UIManager.Instance.RecoverFightUIInfo();
        TryCompleteStep3();
    }
}
