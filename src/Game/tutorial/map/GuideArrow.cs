using System.Numerics;
using Engine;

namespace Game;

/// <summary>Points from the player's hero to a place until he is there, tells the guide that runs, and goes.</summary>
public sealed class GuideArrow : Component
{
    private const float Near = 5;

    private SceneObject? mNavArrow;
    private Vector3 mtargetPosition;

    /// <param name="targetPosition">Zero for none.</param>
    public void SetArrow(Vector3 targetPosition)
    {
        mtargetPosition = targetPosition;
        if (Runtime.Roots.Find("Player") is not { } hero)
            return;
        mNavArrow = mNavArrow.OrNone() ?? NavArrow.Make();
        if (mNavArrow is { } arrow)
        {
            var way = (targetPosition - hero.Position).Unit();
            arrow.SetActive(true);
            arrow.Position = hero.Position + way * 3 + Vector3.UnitY * 1.5f;
            arrow.LookAt(arrow.Position + way with { Y = 0 });
        }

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

    protected override void OnDestroy() => mNavArrow.OrNone()?.Destroy();
}
