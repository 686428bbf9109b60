using Engine;

namespace Game;

/// <summary>Describes the camps while their icon is held, and after a mere click for as long as reading takes.</summary>
public sealed class UGUI_CampDesc : Component, IPress
{
    private const double Click = 0.4;
    private const double ReadingTime = 5;

    private SceneObject mCampDesc = null!;
    private double pressedAt;

    public void OnPointerDown(Pointer pointer)
    {
        StopRoutines();
        pressedAt = Clock.RealTime;
        mCampDesc.SetActive(true);
    }

    public void OnPointerUp(Pointer pointer) => Run(Hide(Clock.RealTime - pressedAt < Click ? ReadingTime : 0));

    public void OnPointerCancel(Pointer pointer) => mCampDesc.SetActive(false);

    protected override void OnDisable() => mCampDesc.SetActive(false);

    private IEnumerator<Wait?> Hide(double seconds)
    {
        if (seconds > 0)
            yield return Wait.Seconds(seconds);
        mCampDesc.SetActive(false);
    }
}
