using System.Numerics;
using Engine;

namespace Game;

/// <summary>A mark that the player's hero is to reach. It tells the guide that runs when it stands somewhere new, and when he is there.</summary>
public sealed class GuideHeroPositionCheck : Component
{
    private const float Near = 2;

    private bool arrived;
    private bool reset;

    public void SetTo(Vector3 pos)
    {
        Object.SetActive(true);
        Object.Position = pos;
        (arrived, reset) = (false, true);
    }

    protected override void OnFrame()
    {
        if (reset)
        {
            reset = false;
            GuideManager.Instance.TryCompleteGuide("GuideFightPointSet");
        }
        else if (!arrived && GameManager.Instance.mKeyBoardEvent.OrNone()?.mPlayer.OrNone() is { } hero && Vector3.Distance(Object.Position, hero.Object.Position) < Near)
        {
            arrived = true;
            GuideManager.Instance.TryCompleteGuide("GuideHeroArrived");
            Object.SetActive(false);
        }
    }
}
