using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>Marks the camera as being put back, for some seconds.</summary>
    public void DelayResetCameraFlag(float duration)
    {
        Global.isWaitResetCamera = true;
        Run(Later());

        IEnumerator<Wait?> Later()
        {
            yield return Wait.Seconds(duration);
            Global.isWaitResetCamera = false;
        }
    }
}
