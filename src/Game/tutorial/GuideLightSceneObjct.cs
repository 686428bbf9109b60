/*
 * Lights a target through the guide screen, slides the game camera sideways and thins the dark so
 * that the map shows through; completing the node darkens the mask again.
 */
using Engine;
using static Game.GuideDef;

namespace Game;

/// <summary>Moves the camera to something of the map and shows that it can be pressed.</summary>
public sealed class GuideLightSceneObjct(SGuideNodeConfig config) : GuideBase(config)
{
    private const float LightMask = 0.15f;
    private const float CommonMask = 0.7f;
    private const float MoveTime = 0.1f;

    /// <summary>
    /// The mask belongs to the screen and outlives this node, so its alpha is set from 0.15 back to
    /// 0.7 here.
    /// </summary>
    public override void OnCompleteGuide()
    {
        base.OnCompleteGuide();
        GuideUI.Instance?.mMaskPanel.Color = Color.White.WithAlpha(CommonMask);
    }

    protected override void Show(GuideUI screen)
    {
        screen.SetLightButton(
            mConfig.TargetUIBaseName, mConfig.TatgetButtonName, mConfig.TipsPosIsLeft, mConfig.Tips, arrowAngle: 270, distanceArrowFromButton: 120,
            PositionNoChange: true, IsNoMask, useGirl: true, canSkip: true);
        // Param1 replaces X alone, while Y and Z stay. Without a game camera the button is lit all
        // the same.
        if (SceneManager.Instance.mGameCamera?.Object is { } camera)
            TweenPosition.Begin(camera, MoveTime, camera.LocalPosition with { X = mConfig.Param1 });
        screen.mMaskPanel.Color = Color.White.WithAlpha(LightMask);
    }
}
