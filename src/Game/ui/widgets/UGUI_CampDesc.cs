using Engine;

namespace Game;

/// <summary>Describes a camp while its icon is held.</summary>
public sealed class UGUI_CampDesc : Component, IPress
{
    private SceneObject mCampDesc = null!;

    public void OnPointerDown(Pointer pointer) => mCampDesc.SetActive(true);

    public void OnPointerUp(Pointer pointer) => mCampDesc.SetActive(false);

    public void OnPointerCancel(Pointer pointer) => mCampDesc.SetActive(false);

    protected override void OnDisable() => mCampDesc.SetActive(false);
}
