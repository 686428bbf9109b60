using Engine;

namespace Game;

/// <summary>Describes the camps while their icon is held, and then for as long as reading takes.</summary>
public sealed class UGUI_CampDesc : Component, IPress
{
    private const double ReadingTime = 5;

    private SceneObject mCampDesc = null!;

    public void OnPointerDown(Pointer pointer)
    {
        StopRoutines();
        mCampDesc.SetActive(true);
    }

    public void OnPointerUp(Pointer pointer) => Run(HideOnceRead());

    public void OnPointerCancel(Pointer pointer) => mCampDesc.SetActive(false);

    protected override void OnDisable() => mCampDesc.SetActive(false);

    private IEnumerator<Wait?> HideOnceRead()
    {
        yield return Wait.Seconds(ReadingTime);
        mCampDesc.SetActive(false);
    }
}
