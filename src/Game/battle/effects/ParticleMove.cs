using Engine;

namespace Game;

/// <summary>Shows the first fifteen cells of a picture of sixteen, one after the other.</summary>
public sealed class ParticleMove : Component
{
    private const int Side = 4;
    private const int Cells = 15;
    private const int StepsPerCell = 9;

    public Image mImage = null!;

    private int step;

    protected override void OnStep()
    {
        var cell = step / StepsPerCell;
        mImage.Part = new Area((float)(cell % Side) / Side, (float)((Cells - cell) / Side) / Side, 1f / Side, 1f / Side);
        step = (step + 1) % (Cells * StepsPerCell);
    }
}
