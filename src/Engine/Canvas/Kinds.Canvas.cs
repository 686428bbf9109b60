/*
 * Registers the kinds of canvas objects and parts that a description can name, each with a reader
 * that turns the attributes of one node into components. AddCanvas runs the four groups; the
 * readers get the object and its node when they are called and keep no state between calls. Every
 * object reader has the rectangle read before it adds components, and the shared helpers
 * (ReadImage, ReadLabel, ReadLayout, ReadControl, ReadScroll) take the attributes that several
 * kinds have in common. A word, colour or picture that can't be understood ends in an error of the
 * node instead of a silent default.
 */
using System.Numerics;

namespace Engine;

public sealed partial class Kinds
{
    partial void AddCanvas()
    {
        // Gives none for an unknown path, unlike ReadPicture, which throws for it.
        AddValue<Picture>(static (path, runtime) => runtime.Single<Pictures>().Find(path));
        AddFrames();
        AddGraphics();
        AddLayouts();
        AddControls();
    }

    private void AddFrames()
    {
        AddObject("window", static (obj, line) =>
        {
            RectReader.Read(obj, line, new Vector2(Screen.CanvasWidth, Screen.CanvasHeight));
            // Null keeps "no order given" apart from a written order of 0.
            obj.Add(new Canvas { SortingOrder = line.Has("order") ? line.Int("order") : null });
        });
        AddObject("canvas", static (obj, line) =>
        {
            RectReader.Read(obj, line);
            obj.Add(new Canvas
            {
                SortingOrder = line.Has("order") ? line.Int("order") : null,
                TakesHits = line.Bool("hits", true),
            });
        });
        AddObject("box", static (obj, line) => RectReader.Read(obj, line));
        AddObject("clip", static (obj, line) =>
        {
            RectReader.Read(obj, line);
            obj.Add<ClipArea>();
        });
        AddPart("fade", static (obj, line) =>
            obj.Add(new Fade { Alpha = line.Float("alpha", 1), TakesHits = line.Bool("hits", true) }));
        AddPart("follow", static (obj, line) =>
            obj.Add(new PointFollower { Offset = line.Vector3("offset"), CanvasOffset = line.Vector2("shift") }));
    }

    private void AddGraphics()
    {
        // A panel without a picture shows its plain colour; an image without one paints nothing.
        // The rest is read alike.
        AddObject("panel", static (obj, line) => ReadImage(obj, line, new Image { IsPlain = true }));
        AddObject("image", static (obj, line) => ReadImage(obj, line, new Image()));
        AddObject("hit", static (obj, line) =>
        {
            RectReader.Read(obj, line);
            obj.Add<HitArea>();
        });
        // The first value is the object's name, so the words are the second; without them the text
        // is empty.
        AddObject("text", static (obj, line) => ReadLabel(obj, line, new Label { Text = line.Values.ElementAtOrDefault(1) ?? "" }));
        AddPart("gradient", static (obj, line) => obj.Add(new Gradient
        {
            topColor = ReadColor(line, "top", Color.White),
            bottomColor = ReadColor(line, "bottom", Color.White),
        }));
    }

    private void AddLayouts()
    {
        // Columns and rows both stay 0 when left out; GridLayout then counts the columns from its
        // width.
        AddObject("grid", static (obj, line) =>
        {
            RectReader.Read(obj, line);
            obj.Add(ReadLayout(obj, line, new GridLayout
            {
                CellSize = line.Vector2("cell", new Vector2(100)),
                Spacing = line.Vector2("gap"),
                Columns = line.Int("columns"),
                Rows = line.Int("rows"),
            }));
        });
        // Each turn of the loop has its own isVertical, which the reader captures, so "row" keeps
        // false and "column" keeps true. That capture is why this reader can't be static like the
        // others.
        foreach (var isVertical in (ReadOnlySpan<bool>)[false, true])
        {
            AddObject(isVertical ? "column" : "row", (obj, line) =>
            {
                RectReader.Read(obj, line);
                obj.Add(ReadLayout(obj, line, new LineLayout
                {
                    IsVertical = isVertical,
                    Spacing = line.Float("gap"),
                    StretchesAcross = line.Bool("across"),
                }));
            });
        }

        // Takes the height that the object has at this moment as the upper limit. The rectangle
        // must have been read by then, and the value has to be kept apart because SnugBoard
        // overwrites the height itself when it arranges.
        AddPart("snug", static (obj, _) => obj.Add(new SnugBoard { Most = Rect.Of(obj).Height }));
    }

    private void AddControls()
    {
        AddObject("button", static (obj, line) =>
        {
            ReadImage(obj, line, new Image());
            obj.Add(ReadControl(obj, line, new Button()));
            // The keys are split first because Enum.TryParse would merge words joined by commas
            // into one value. An empty word, as in "a,,b", is an error.
            if (line["keys"] is { } keys)
                obj.Add(new Hotkey { Keys = [.. keys.Split(',').Select(word => ReadWord<Key>(line, "keys", word))], Rest = line.Float("rest"), Lasts = line.Bool("lasts") });
            AddCaption(obj, line);
        }, on: nameof(Button.Clicked));
        AddObject("toggle", static (obj, line) =>
        {
            ReadImage(obj, line, new Image());
            obj.Add(ReadControl(obj, line, new Toggle
            {
                IsOn = line.Bool("chosen"),
                ChosenPicture = ReadPicture(obj, line, "lit"),
            }));
            AddCaption(obj, line);
        }, on: nameof(Toggle.Changed));
        // Hands its object to the toggle above it, so the toggle must already be there when the
        // mark is read. With several marks below one toggle, the last one read stays.
        AddObject("mark", static (obj, line) =>
        {
            ReadImage(obj, line, new Image());
            var toggle = obj.GetInParents<Toggle>() ?? throw line.Error("a mark belongs below a toggle");
            toggle.Mark = obj;
        });
        AddPart("choice", static (obj, line) => obj.Add(new ToggleGroup { AllowsNone = line.Bool("none") }));
        AddPart("relay", static (obj, line) =>
            obj.Add(new ClickRelay { ReceiverName = line.Text("to"), SendsClicks = line.Bool("clicks", true) }));
        AddObject("scroll", static (obj, line) => ReadScroll(obj, line, new ScrollView()), on: nameof(ScrollView.Changed));
        AddObject("list", static (obj, line) => ReadScroll(obj, line, new RecycledList
        {
            Columns = line.Int("columns", 1),
            Spacing = line.Vector2("gap"),
            Margin = line.Float("margin"),
        }), on: nameof(ScrollView.Changed));
        // An input field is itself an image, so ReadImage reads its background and adds it. The
        // second value becomes the placeholder, not the text.
        AddObject("input", static (obj, line) =>
        {
            ReadImage(obj, line, new InputField
            {
                Placeholder = line.Values.ElementAtOrDefault(1) ?? "",
                CharacterLimit = line.Int("limit"),
                HasLines = line.Bool("lines"),
                IsSecret = line.Bool("secret"),
                FontSize = line.Float("font", 24),
                TextColor = ReadColor(line, "ink", Color.White),
                Margin = line.Vector2("margin", new Vector2(12, 6)),
            });
        }, on: nameof(InputField.Changed));
    }

    /// <summary>
    /// Reads the picture before the rectangle, since its size goes to RectReader along with the
    /// node; without a picture null is passed instead.
    /// </summary>
    private static void ReadImage(SceneObject obj, Node line, Image image)
    {
        image.Picture = ReadPicture(obj, line, "picture");
        var size = image.Picture is { } picture ? new Vector2(picture.Width, picture.Height) : (Vector2?)null;
        RectReader.Read(obj, line, size);
        // "fill" wins over "tiled" when both are given, and "amount" is read only along with it.
        // FillAmount limits it, so 1.5 becomes 1.
        if (line.Has("fill"))
        {
            image.Kind = ImageKind.Filled;
            image.FillWay = ReadWord<FillWay>(line, "fill");
            image.FillAmount = line.Float("amount", 1);
        }
        else if (line.Bool("tiled"))
        {
            image.Kind = ImageKind.Tiled;
        }

        image.KeepsAspect = line.Bool("whole");
        ReadGraphic(obj, line, image);
    }

    /// <summary>
    /// Font size, boldness and the two alignments fall back to what the label already has, so its
    /// own defaults hold; the other attributes have their fallbacks here.
    /// </summary>
    private static void ReadLabel(SceneObject obj, Node line, Label label)
    {
        RectReader.Read(obj, line);
        label.FontSize = line.Float("font", label.FontSize);
        label.IsBold = line.Bool("bold", label.IsBold);
        label.Alignment = ReadWord<HorizontalAlignment>(line, "align", label.Alignment);
        label.VerticalAlignment = ReadWord<VerticalAlignment>(line, "valign", label.VerticalAlignment);
        label.LineSpacing = line.Float("spacing", 1);
        label.Wraps = line.Bool("wrap", true);
        label.CutsOff = line.Bool("cut");
        label.SmallestFontSize = line.Float("shrink");
        label.Fit = ReadWord<TextFit>(line, "fit");
        label.HasTags = line.Bool("tags", true);
        label.OutlineWidth = line.Float("outline");
        label.OutlineColor = ReadColor(line, "edge", Color.Black);
        ReadGraphic(obj, line, label);
    }

    /// <summary>
    /// Sets what images and labels share and adds the graphic last, so that it joins the object
    /// with its values complete. Callers must have set their own properties before.
    /// </summary>
    private static void ReadGraphic(SceneObject obj, Node line, Graphic graphic)
    {
        graphic.Color = ReadColor(line, "color", Color.White);
        graphic.Look = line["look"];
        // Without "hits", everything but a label takes hits.
        graphic.TakesHits = line.Bool("hits", graphic is not Label);
        obj.Add(graphic);
    }

    /// <summary>
    /// Fills in what grids and lines share; the caller adds the layout to the object. Only a grid
    /// directly below an object with a ScrollView fits its children by default, which requires that
    /// the view was added before the grid is read. With 3 columns, 7 children, cells of 100 and
    /// neither gap nor margin, such a grid becomes 300 high.
    /// </summary>
    private static Layout ReadLayout(SceneObject obj, Node line, Layout layout)
    {
        layout.Margin = RectReader.ReadSides(line, "margin");
        layout.Alignment = ReadWord<HorizontalAlignment>(line, "align");
        layout.VerticalAlignment = ReadWord<VerticalAlignment>(line, "valign");

        // The player could not scroll to cells beyond the end.
        layout.FitsChildren = line.Bool("fits", layout is GridLayout && obj.Parent?.Get<ScrollView>() is not null);
        return layout;
    }

    private static Control ReadControl(SceneObject obj, Node line, Control control)
    {
        control.IsInteractable = line.Bool("enabled", true);
        // The changes below use "with", which copies, so the shared Still and Default styles stay
        // as they are for other controls.
        var style = line.Bool("still") ? ControlStyle.Still : ControlStyle.Default;
        if (ReadPicture(obj, line, "over") is { } over)
            style = style with { HoverPicture = over };
        // A picture of its own for this state also sets the colour to white, replacing the one of
        // the base style. "over" leaves the hover colour alone, while "off" drops the look too.
        if (ReadPicture(obj, line, "down") is { } down)
            style = style with { PressedPicture = down, Pressed = Color.White };
        if (ReadPicture(obj, line, "off") is { } off)
            style = style with { DisabledPicture = off, Disabled = Color.White, DisabledLook = null };
        control.Style = style;
        return control;
    }

    /// <summary>
    /// Adds the view last, after the clip area and whichever of FreePlaces or HitArea applies; it
    /// never adds both.
    /// </summary>
    private static void ReadScroll(SceneObject obj, Node line, ScrollView view)
    {
        RectReader.Read(obj, line);
        var ways = line.Text("ways", "vertical");
        // Must come before the two comparisons below, which would take any other word for "both".
        // Case counts here, unlike in ReadWord.
        if (ways is not ("vertical" or "horizontal" or "both"))
            throw line.Error($"ways is \"{ways}\", not vertical, horizontal or both");
        view.IsHorizontal = ways != "vertical";
        view.IsVertical = ways != "horizontal";
        view.IsElastic = line.Bool("elastic", true);
        view.HasInertia = line.Bool("inertia", true);
        obj.Add<ClipArea>();
        if (ReadPicture(obj, line, "places") is { } place)
            obj.Add(new FreePlaces { Picture = place });
        else
            obj.Add<HitArea>();
        obj.Add(view);
    }

    /// <summary>Puts the words behind a button's name into its middle.</summary>
    private static void AddCaption(SceneObject obj, Node line)
    {
        // Without words the attributes may still come from a style that others share.
        var label = new Label
        {
            Text = line.Values.ElementAtOrDefault(1) ?? "",
            FontSize = line.Float("font", 24),
            IsBold = line.Bool("bold", true),
            Color = ReadColor(line, "ink", Color.White),
            OutlineWidth = line.Float("outline"),
            OutlineColor = ReadColor(line, "edge", Color.Black),
            Alignment = HorizontalAlignment.Center,
            VerticalAlignment = VerticalAlignment.Middle,
            SmallestFontSize = 14,
        };
        // Only a missing second value ends here, after the label's attributes have been read; an
        // empty one still gets a caption.
        if (line.Values.Count < 2)
            return;
        var child = new SceneObject("caption", obj) { Layer = obj.Layer };
        Rect.Of(child).Fill(10, 4, 10, 4);
        child.Add(label);
    }

    /// <summary>
    /// A missing or empty attribute means no picture, but a path that leads to none is an error, so
    /// a misspelt name shows up while reading.
    /// </summary>
    private static Picture? ReadPicture(SceneObject obj, Node line, string key) =>
        line[key] is not { Length: > 0 } path ? null
        : obj.Runtime.Single<Pictures>().Find(path) ?? throw line.Error($"there is no picture \"{path}\"");

    internal static Color ReadColor(Node line, string key, Color otherwise) =>
        line[key] is not { } text ? otherwise
        : Color.TryParse(text, out var color) ? color
        : throw line.Error($"{key} is \"{text}\", not a colour");

    /// <summary>
    /// Without a given fallback, a missing attribute yields the enum's value 0.
    /// </summary>
    private static T ReadWord<T>(Node line, string key, T otherwise = default) where T : struct, Enum =>
        line[key] is { } text ? ReadWord<T>(line, key, text) : otherwise;

    /// <summary>
    /// Ignores case, so "clockwise" finds FillWay.Clockwise. Enum.TryParse also accepts numbers,
    /// even those without a member, hence the check that refuses a leading digit; it comes second
    /// so that an empty text fails before its first character is read.
    /// </summary>
    private static T ReadWord<T>(Node line, string key, string text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) && !char.IsDigit(text[0]) ? value
        : throw line.Error($"{key} is \"{text}\", not one of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");
}
