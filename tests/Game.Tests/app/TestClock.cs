using Engine.Tests;

namespace Game.Tests;

/// <summary>A clock that goes on from the moment at which games begin in tests.</summary>
internal sealed class TestClock : TimeProvider
{
    private readonly TimeSpan late = CanvasStage.Start - System.GetUtcNow();

    public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + late;
}
