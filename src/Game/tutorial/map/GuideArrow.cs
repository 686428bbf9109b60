using System.Numerics;
using Engine;

namespace Game;

/// <summary>Points from the player's hero to a place until he is there, tells the guide that runs, and goes.</summary>
public sealed class GuideArrow : Component
{
    private const float Near = 5;

    private readonly NavArrow arrow = new();
    private Vector3 mtargetPosition;

    /// <param name="targetPosition">Zero for none.</param>
    public void SetArrow(Vector3 targetPosition)
    {
        mtargetPosition = targetPosition;
        if (Battle.Root?.Find("Player") is not { } hero)
            return;
        arrow.Point(hero.Position, targetPosition);
        if (Vector3.Distance(hero.Position, targetPosition) >= Near)
            return;
        mtargetPosition = Vector3.Zero;
        GuideManager.Instance.TryCompleteGuide("GuideFightPoint");
        Destroy();
    }

    protected override void OnFrame()
    {
        if (mtargetPosition != Vector3.Zero)
            SetArrow(mtargetPosition);
    }

    protected override void OnDestroy() => arrow.Point(default, null);
}
