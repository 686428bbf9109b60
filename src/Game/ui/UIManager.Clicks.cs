using Engine;

namespace Game;

public sealed partial class UIManager
{
    /// <summary>Seconds between two clicks that both count.</summary>
    private const double intervalTimeBetweenButtonClick = 0.3;

    private double lastTimeButtonClick = double.NegativeInfinity;

    public UICamera uiCameraScript { get; set; } = MakeClickSound();

    /// <summary>What every button does besides its own work.</summary>
    public void PlayerAudioOnClickButton() => uiCameraScript.playClickAudio();

    /// <summary>False right after another click: for what must not happen twice by a double click.</summary>
    public bool CanClickButton()
    {
        if (runtime.Clock.RealTime - lastTimeButtonClick <= intervalTimeBetweenButtonClick)
            return false;
        lastTimeButtonClick = runtime.Clock.RealTime;
        return true;
    }

    private static UICamera MakeClickSound()
    {
        var camera = new SceneObject("uicamera") { SurvivesScenes = true }.Add<UICamera>();
        camera.UIAudioSource.Add(camera.Object.Add(new AudioSource { Sound = "click" }));
        return camera;
    }
}
