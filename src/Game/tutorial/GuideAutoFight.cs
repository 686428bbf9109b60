namespace Game;

/// <summary>Teaches to let the heroes fight by themselves.</summary>
public sealed class GuideAutoFight : GuideStepBase
{
    /// <summary>The player has done it; it is not taught again.</summary>
    public void TryCompleteStep3()
    {
        Global.GuideAutoFight = true;
        GuideData.Instance.SaveGuideData();
        End();
    }
}
