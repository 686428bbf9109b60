/*
 * Stands in for the loading screen: its progress calls do nothing, its cover object outlives scene
 * changes, and its finish flag starts out true.
 */
using Engine;

namespace Game.Tests;

internal sealed class LoadingCover : ILoadingUI
{
    public SceneObject Object { get; } = new("cover") { SurvivesScenes = true };

    public bool mIsFinish { get; set; } = true;

    public void startProcessBar()
    {
    }

    public void setProcessBar(float fPercent)
    {
    }
}
