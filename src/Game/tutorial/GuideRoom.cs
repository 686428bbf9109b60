using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// The room around a lit button. The arrow and the words stand close to it, where they cover the least of what the player
/// reads or presses there.
/// </summary>
public sealed class GuideRoom
{
    /// <summary>The furthest that words stand from their button.</summary>
    public const float Reach = 560;

    /// <summary>Further away, only what would cover letters or buttons goes.</summary>
    private const float Near = 170;

    private const float Gap = 8;
    private const float Step = 16;
    private const float HeadSize = 84;
    private const float HeadHeight = 72;
    private const float ArrowSize = 92;
    private const float ArrowWidth = 72;

    /// <summary>It moves away from the button and back.</summary>
    private const float ArrowSway = 18;

    /// <summary>How far words keep from its middle when it stands aslant.</summary>
    private const float SlantedReach = 72;

    /// <summary>How much worse it is to cover these than a picture: other buttons, which the arrow would seem to mean, titles, letters and faces, and the lit button.</summary>
    private const float OfPicture = 0.5f;
    private const float OfOther = 4;
    private const float OfText = 20;
    private const float OfButton = 100;

    /// <summary>The same for what stands with the button, such as its name.</summary>
    private const float OfOwn = 4;

    /// <summary>What each unit of the way from the button is worth, in covered ones, and each of those that aren't near any more.</summary>
    private const float OfWay = 6;
    private const float OfFarWay = 20;

    /// <summary>The side that was asked for is left only for a better one, and the arrow is small only where a larger one has no room.</summary>
    private const float OfOtherSide = 1500;
    private const float OfSmallArrow = 3000;

    /// <summary>So is one where the arrow would touch letters, which need some air around them.</summary>
    private const float Air = 6;

    /// <summary>What a place costs that the words have already, as a share: nothing jumps about for a little more room.</summary>
    private const float Loyalty = 0.7f;

    /// <summary>What is larger lies behind what the player looks at.</summary>
    private const float LargestThing = 240 * 240;

    private static readonly Area screen = new(-Screen.CanvasWidth / 2, -Screen.CanvasHeight / 2, Screen.CanvasWidth, Screen.CanvasHeight);

    private readonly Area button;
    private readonly List<(Area Place, float Worth)> things = [];

    /// <param name="skip">Belongs to no window, and is seen all the same.</param>
    public GuideRoom(SceneObject lit, SceneObject skip)
    {
        button = lit.Get<Rect>()!.OnCanvas;
        things.Add((Around(button, Gap), OfButton));
        var window = lit.GetInParents<UIBase>();
        Add(window?.Object, 1);
        foreach (var hero in HeroesIn(window))
        {
            if (hero.Head is { } head)
                things.Add((head, OfText));
        }

        Add(skip, OfOwn);
        Add(lit.Parent?.Get<Rect>() is { Size: var size } && size.X * size.Y < LargestThing ? lit.Parent : lit, OfOwn);
    }

    /// <summary>How the arrow stands: in degrees against the clock from the button's right, and how large.</summary>
    public (int Angle, float Size) Arrow(int wanted)
    {
        ReadOnlySpan<int> angles = [wanted, 0, 180, 90, 270, 45, 135, 225, 315];
        var (best, least) = ((wanted, 1f), float.MaxValue);
        foreach (var size in (ReadOnlySpan<float>)[1, 0.65f, 0.5f])
        {
            foreach (var angle in angles)
            {
                var cost = ArrowAreas((angle, size)).Sum(area => Covered(area) + (TouchesLetters(area) ? OfOtherSide : 0)) + (1 - size) * OfSmallArrow
                    + (angle == wanted ? 0 : angle % 90 == 0 ? OfOtherSide : OfOtherSide * 2);
                if (cost < least)
                    (best, least) = ((angle, size), cost);
            }
        }

        return best;
    }

    /// <summary>The middle of the arrow, which touches the button's edge.</summary>
    public Vector2 ArrowPlace((int Angle, float Size) arrow)
    {
        var (y, x) = MathF.SinCos(arrow.Angle * MathF.PI / 180);
        var length = ArrowSize * arrow.Size + Gap;
        return button.Center + new Vector2(x * (button.Width + length), y * (button.Height + length)) / 2;
    }

    /// <summary>The way from the middle of the button to that of the words.</summary>
    /// <param name="arrow">None for words without an arrow.</param>
    /// <param name="distance">Keeps them further away.</param>
    /// <param name="before">Where they have stood; they leave it only for a much better place.</param>
    public Vector2 WordsWay(Vector2 size, (int Angle, float Size)? arrow, float distance, Vector2? before)
    {
        if (arrow is { } pointer)
            things.Add((pointer.Angle % 90 == 0 ? ArrowAreas(pointer).First() : Around(new Area(ArrowPlace(pointer).X, ArrowPlace(pointer).Y, 0, 0), SlantedReach * pointer.Size), OfButton));
        var (best, least) = before is { } stood ? (stood, Cost(stood, size, distance, float.MaxValue) * Loyalty) : (default, float.MaxValue);
        var reach = size / 2 + new Vector2(button.Width, button.Height) / 2 + new Vector2(Reach + distance);
        for (var x = -MathF.Floor(reach.X / Step) * Step; x <= reach.X; x += Step)
        {
            for (var y = -MathF.Floor(reach.Y / Step) * Step; y <= reach.Y; y += Step)
            {
                var cost = Cost(new Vector2(x, y), size, distance, least);
                if (cost < least)
                    (best, least) = (new Vector2(x, y), cost);
            }
        }

        return best;
    }

    /// <summary>How many texts and other buttons are covered by the arrow, by words and by the head above them.</summary>
    /// <param name="way">From the middle of the button to that of the words; none without any.</param>
    public int ThingsBelow((int Angle, float Size)? arrow, Vector2? way, Vector2 size)
    {
        List<Area> covers = [];
        if (arrow is { } pointer)
            covers.AddRange(ArrowAreas(pointer));
        if (way is { } offset)
        {
            var (words, head) = Stand(offset, size);
            covers.AddRange([words, head]);
        }

        return things.Count(thing => thing.Worth is >= OfOther and < OfButton && covers.Exists(cover => thing.Place.Overlaps(cover)));
    }

    /// <summary>The shortest way between two rectangles.</summary>
    public static float Way(in Area a, in Area b) => new Vector2(
        MathF.Max(0, MathF.Max(a.X - b.Right, b.X - a.Right)), MathF.Max(0, MathF.Max(a.Y - b.Top, b.Y - a.Top))).Length();

    private static Area Around(in Area area, float margin) =>
        new(area.X - margin, area.Y - margin, area.Width + 2 * margin, area.Height + 2 * margin);

    private (Area Words, Area Head) Stand(Vector2 way, Vector2 size)
    {
        var place = button.Center + way;
        var words = new Area(place.X - size.X / 2, place.Y - size.Y / 2, size.X, size.Y);
        return (words, new Area(place.X - HeadSize / 2, words.Top, HeadSize, HeadHeight));
    }

    /// <summary>What is lost when words stand there.</summary>
    private float Cost(Vector2 offset, Vector2 size, float distance, float limit)
    {
        var (words, head) = Stand(offset, size);
        var way = Way(words, button);
        if (way > Reach + distance)
            return float.MaxValue;
        var cost = way * OfWay + MathF.Max(0, way - Near - distance) * OfFarWay + offset.Length() + MathF.Max(0, distance - way) * OfWay * OfButton;
        cost += Covered(words, limit - cost);
        return cost + Covered(head, limit - cost);
    }

    /// <summary>Those whom a window shows, in the city those who stand behind its buttons.</summary>
    public static IEnumerable<HeroModelView> HeroesIn(UIBase? window) => window is UGUI_MainUI
        ? Global.mMainCityPlayers.Select(static place => place.OrNone()?.Get<UGUI_HeroModleInUI>()).OfType<HeroModelView>()
        : window?.Object.GetInChildren<UGUI_HeroModelTexture>() ?? [];

    private void Add(SceneObject? above, float worth)
    {
        if (above is null)
            return;
        foreach (var (graphic, place) in CanvasRoot.Current.SeenBelow(above))
        {
            // Some buttons are seen by what stands below them, and titles are more than their letters.
            var isUseful = graphic.Object.Get<IPress>() is not null || graphic is Image && graphic.Object.Children.Any(static child => child.Get<Label>() is not null);
            if ((isUseful || graphic is not Image { ShownPicture: null, IsPlain: false }) && place.Width * place.Height is > 0 and < LargestThing)
                things.Add((place, worth * (graphic is Label ? OfText : isUseful ? OfOther : OfPicture)));
        }
    }

    private bool TouchesLetters(in Area area)
    {
        var around = Around(area, Air);
        return things.Exists(thing => thing.Worth == OfText && thing.Place.Overlaps(around));
    }

    private IEnumerable<Area> ArrowAreas((int Angle, float Size) arrow)
    {
        var (y, x) = MathF.SinCos(arrow.Angle * MathF.PI / 180);
        var (place, away) = (ArrowPlace(arrow), new Vector2(x, y) * arrow.Size);
        if (arrow.Angle % 90 == 0)
            return [Around(place + away * (ArrowSway / 2), arrow.Angle % 180 == 0 ? new Vector2(ArrowSize + ArrowSway, ArrowWidth) : new Vector2(ArrowWidth, ArrowSize + ArrowSway))];

        // Aslant, the corners around it are free: its head, its middle and its end are a square each.
        return new[] { -20f, 20, 60 }.Select(way => Around(place + away * way, new Vector2(ArrowWidth / 2)));

        Area Around(Vector2 middle, Vector2 size) => new(middle.X - size.X * arrow.Size / 2, middle.Y - size.Y * arrow.Size / 2, size.X * arrow.Size, size.Y * arrow.Size);
    }

    /// <param name="limit">Whatever costs more isn't looked at any further.</param>
    private float Covered(in Area area, float limit = float.MaxValue)
    {
        var inside = area.Common(screen);
        var covered = (area.Width * area.Height - inside.Width * inside.Height) * OfButton;
        foreach (var (place, worth) in things)
        {
            if (covered >= limit)
                break;
            if (place.Overlaps(area))
            {
                var common = place.Common(area);
                covered += common.Width * common.Height * worth;
            }
        }

        return covered;
    }
}
