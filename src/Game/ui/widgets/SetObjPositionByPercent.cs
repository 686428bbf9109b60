using System.Numerics;
using Engine;

namespace Game;

/// <summary>Moves an object along a bar, or makes it as long as a part of the bar.</summary>
public sealed class SetObjPositionByPercent : Component
{
    public HandleType mHandleType;

    /// <summary>The length of the whole bar.</summary>
    public float mMaxXAxisValue;
    public SceneObject? mTargetObjTransform;
    public Rect? mTargetObjRectTransform;

    private float mPercentValue;
    private Vector3 mTargetObjInitLocalPosition;
    private Vector2 mTargetObjInitSizeDelta;

    public enum HandleType
    {
        T_Position = 0,
        T_With = 1,
    }

    /// <summary>From 0 to 1.</summary>
    public float PercentValue
    {
        get => mPercentValue;
        set
        {
            mPercentValue = value;
            if (mHandleType == HandleType.T_Position)
                mTargetObjTransform?.LocalPosition = mTargetObjInitLocalPosition with { X = mMaxXAxisValue * value };
            else
                mTargetObjRectTransform?.Size = mTargetObjInitSizeDelta with { X = mMaxXAxisValue * value };
        }
    }

    protected override void OnCreate()
    {
        mTargetObjInitLocalPosition = mTargetObjTransform?.LocalPosition ?? default;
        mTargetObjInitSizeDelta = mTargetObjRectTransform?.Size ?? default;
    }
}
