using ClientCore;
using Engine;

namespace Game;

/// <summary>A member of a team who can be dragged to another place.</summary>
public sealed class UGUI_DungeonArrayMemberTipsGrid : UGUI_MemberTipsGrid
{
    private static readonly Color invalid = new(0.35f, 0.35f, 0.35f);

    public bool IsSelectedFalg
    {
        get => mSelectedFlag?.IsActive == true;
        set => mSelectedFlag?.SetActive(value);
    }

    public override void Attach(Card cardInfo, bool SelectFlag)
    {
        base.Attach(cardInfo, SelectFlag);
        mCard = cardInfo;
    }

    /// <summary>The hero can't take part.</summary>
    public void SetHeroInvalid()
    {
        if (Get<Button>() is { } button)
            button.IsEnabled = button.IsInteractable = false;
        mIcon?.Color = invalid;
    }
}
