using Engine;

namespace Game;

/// <summary>How a fight ended: the result or the statistics, and the way out.</summary>
public abstract class ArenaFinishPage : Component
{
    public SceneObject mCommconPage = null!;
    public UGUI_Arena_FightRecordPage mRecordPage = null!;

    /// <summary>Shows the statistics, or the result again.</summary>
    public void showFightRecord()
    {
        var isRecord = mCommconPage.IsSwitchedOn;
        mCommconPage.SetActive(!isRecord);
        mRecordPage.SetActive(isRecord);
        if (isRecord)
            mRecordPage.showPage();
    }

    public void onClickExit()
    {
        SceneManager.Instance.OpenClickUIBuidingNameAfterLoadMainCity = "Arena";
        ArenaManager.Instance.Leave();
    }

    /// <param name="others">What lies where the page is shown.</param>
    protected void Appear(SceneObject? others)
    {
        others?.SetActive(false);
        Object.SetActive(true);
        mCommconPage.SetActive(true);
        mRecordPage.SetActive(false);
    }
}
