using System.Numerics;

namespace Game;

public sealed partial class GuideUI
{
    /// <summary>A button that the player is to press.</summary>
    /// <param name="tips">Words beside it; less than two letters for none.</param>
    /// <param name="arrowAngle">Where the arrow stands, in degrees against the clock from the button's right; below 0 for no arrow.</param>
    /// <param name="distanceArrowFromButton">Moves the words further away.</param>
    /// <param name="NoMask">Leaves the rest of the screen to the player.</param>
    private sealed record LightButtonParams(
        string UIBaseName, string Buttonname, bool tipsIsLeft, string tips, int arrowAngle, int distanceArrowFromButton, bool NoMask, bool useGirl)
    {
        /// <summary>What the player hasn't read yet of the words.</summary>
        public required string News { get; init; }

        public bool FoundButton { get; set; }

        public bool IsPressed { get; set; }

        /// <summary>Stands out without dark around it. The player may do other things first.</summary>
        public bool CanWait { get; set; }

        /// <summary>Where the button's middle was when it last moved.</summary>
        public Vector2? Middle { get; set; }

        /// <summary>Arrow and words have found their room there, and when that is looked at again.</summary>
        public bool IsPlaced { get; set; }

        public double LookAgain { get; set; }

        /// <summary>How the arrow stands, and where the words do beside the button.</summary>
        public (int Angle, float Size)? Arrow { get; set; }
        public Vector2? Words { get; set; }

        /// <summary>How many texts and buttons they had to cover there.</summary>
        public int ThingsBelow { get; set; }

        /// <summary>When the player gets the screen back, because there is no such button or its press led nowhere.</summary>
        public double PatienceEnd { get; set; }
    }
}
