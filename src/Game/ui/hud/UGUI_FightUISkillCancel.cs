using Engine;

namespace Game;

/// <summary>Where the player drags a finger to in order not to cast.</summary>
public sealed class UGUI_FightUISkillCancel : Component, IHover
{
    private UGUI_FightUI? screen;

    public void OnPointerEnter(Pointer pointer) => SetOver(true);

    public void OnPointerExit(Pointer pointer) => SetOver(false);

    protected override void OnCreate() => screen = Object.GetInParents<UGUI_FightUI>();

    private void SetOver(bool isOver)
    {
        screen?.ShowCancelZone(isOver);
        screen?.canCast = !isOver;
    }
}
