using Engine;

namespace Game;

/// <summary>A reward of the tower. Those of a chest are drawn like the wheels of a slot machine.</summary>
public sealed class UGUI_EndlessTowerRewardTipsGrid : UGUI_BaseRewardTipsGrid
{
    private const float Draw = 2;

    public UGUI_EndlessTowerRandomImageComponent? mRanomdImageComponent;

    private bool isFrag;

    public void PlayRandomAnimation()
    {
        if (mRanomdImageComponent is not null && mRewardInfoIconImage is { } icon)
        {
            mRanomdImageComponent.PlayerRandomAnimation(icon, Draw, Object);
            mRewardInfoCountValueLabel.SetActive(false);
        }

        isFrag = mFragmentImage?.Object.IsSwitchedOn == true;
        mFragmentImage.SetActive(false);
    }

    public void RandomImageEnd()
    {
        setUseOwnTipsBox(true);
        mRewardInfoCountValueLabel.SetActive(true);
        mFragmentImage.SetActive(isFrag);
    }
}
