using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Lets one walk about with a model before the cameras of a battle: F1 to F5 strike and cast, Y circles the model as for a
/// skill, N ends that.
/// </summary>
public sealed class cameraTest : playerMove
{
    private static readonly (Key Key, int Attack, int Blow)[] moves =
        [(Key.F1, 1, 1), (Key.F2, 1, 2), (Key.F3, 2, 0), (Key.F4, 3, 0), (Key.F5, 10, 0)];

    /// <summary>Shown while the camera circles.</summary>
    public SceneObject? mSkillDust;

    private GameCamera? mCamera;
    private bool bSkillState;

    protected override void OnStart()
    {
        mCamera = Runtime.Roots.Find("GameCamera")?.Get<GameCamera>();
        mCamera?.setSkillMask(false);
    }

    protected override void Strike()
    {
        foreach (var (key, attack, blow) in moves)
        {
            if (!Input.IsHeld(key))
                continue;
            mAnimator?.SetInt("commonAttack", attack);
            if (blow > 0)
                mAnimator?.SetInt("randomAttack", blow);
        }

        if (Input.IsHeld(Key.Y) || Input.IsHeld(Key.N))
            ShowSkill(Input.IsHeld(Key.Y));
    }

    protected override void Watch()
    {
        if (mCamera is null)
            return;
        var eye = mCamera.Object;
        mCamera.fieldOfView = 45;
        if (bSkillState)
        {
            eye.Position = Object.Position + Vector3.Transform(eye.Position - Object.Position, Turn.FromDegrees(new Vector3(0, -50 * Clock.Delta, 0)));
            eye.LookAt(Object.Position);
        }
        else
        {
            (eye.Position, eye.Degrees) = (Object.Position + new Vector3(0, 6.85f, -10.1f), new Vector3(30, 0, 0));
        }
    }

    private void ShowSkill(bool isShown)
    {
        bSkillState = isShown;
        mCamera?.setSkillMask(isShown);
        mSkillDust?.SetActive(isShown);
        if (isShown)
            mCamera?.Object.Position = Object.Position + new Vector3(0, 5, -10);
    }
}
