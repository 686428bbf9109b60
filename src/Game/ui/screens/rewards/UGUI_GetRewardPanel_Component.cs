using ClientCore;
using Engine;

namespace Game;

/// <summary>Lists rewards below a line of text, within another window. It pops up by the tween on its object.</summary>
public sealed class UGUI_GetRewardPanel_Component : Component
{
    public Label mDesc = null!;
    public GridLayout mGrid = null!;
    public SceneObject mItemTemplete = null!;

    public void Attach(string desc, List<Reward> rewards)
    {
        mDesc.Text = desc;
        mItemTemplete.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        foreach (var reward in rewards)
            UIManager.Instance.AddChildElementByTemplete(mItemTemplete).Get<UGUI_RewardItem>()!.Attach(reward);
        UIManager.Instance.ReCalculateGridRect(mGrid);
        Object.SetActive(true);
        if (Get<TweenScale>() is not { } tween)
            return;
        tween.ResetToBeginning();
        tween.PlayForward();
    }

    public void OnClickClose() => Object.SetActive(false);
}
