using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo;

// All widgets except for buttons and panels.
public static partial class Ui
{
    // --- choices and settings

    public static CustomToggle Tab(string text)
    {
        var toggle = Sounding(new CustomToggle(), CustomButton.SE_TYPE.SELECT).Sized(260, 68);
        toggle.Object.Name = text;
        _ = new TabFace(toggle, text);
        return toggle;
    }

    /// <summary>Tabs side by side; the first one is on.</summary>
    public static HorizontalGroup Tabs(params ReadOnlySpan<CustomToggle> tabs)
    {
        var (row, group) = (Row().Named("Tabs"), new ToggleGroup());
        (row.Spacing, row.ExpandWidth, row.ExpandHeight) = (20, true, true);
        row.With(group);
        foreach (var tab in tabs)
        {
            row.Put(tab);
            tab.Group = group;
        }
        if (tabs.Length > 0)
            tabs[0].SetWithoutNotify(true);
        return row;
    }

    public static CustomToggle Switch(bool isOn = false)
    {
        var toggle = Sounding(new CustomToggle(), CustomButton.SE_TYPE.SELECT).Sized(108, 52);
        toggle.SetWithoutNotify(isOn);
        _ = new SwitchFace(toggle);
        return toggle;
    }

    public static CustomToggle Check(string text, bool isOn = false)
    {
        var toggle = Sounding(new CustomToggle(), CustomButton.SE_TYPE.SELECT);
        toggle.SetWithoutNotify(isOn);
        _ = new CheckFace(toggle, text);
        return toggle;
    }

    /// <summary>One of several choices, with a coloured edge while it is on.</summary>
    /// <param name="hasCheck">False for chips whose text changes with their value.</param>
    public static CustomToggle Chip(string text, bool hasCheck = true)
    {
        var toggle = Sounding(new CustomToggle(), CustomButton.SE_TYPE.SELECT).Sized(258, 68);
        _ = new ChipFace(toggle, text, hasCheck);
        return toggle;
    }

    static CustomToggle Sounding(CustomToggle toggle, CustomButton.SE_TYPE sound)
    {
        (toggle.OnSeTypeValue, toggle.OffSeTypeValue, toggle.DisableSeTypeValue) = (sound, sound, CustomButton.SE_TYPE.CANCEL);
        return toggle;
    }

    public static SliderWithEventTrigger Slider(float min, float max, float value, bool wholeNumbers = false)
    {
        var slider = new SliderWithEventTrigger
        {
            Min = min,
            Max = max,
            WholeNumbers = wholeNumbers,
        }.Sized(300, 44);
        var gauge = new Gauge();
        gauge.Place.Stretch(0, 12, 0, 12);
        // At either end, half of the knob is outside the slider, so it takes hits itself.
        var knob = new Sticker("slider", (c, r) => c.Sticker(Shape.Circle(r.MidX, r.MidY, 20), Ink.Fill(Palette.Gold), 5, 3))
        {
            TakesHits = true,
        }.Sized(40, 40);
        slider.Object.Add(new Image { Color = SKColors.Transparent });
        slider.Put(gauge, knob);
        (slider.FillPart, slider.HandlePart) = (gauge.Fill, knob);
        slider.SetWithoutNotify(value);
        return slider;
    }

    /// <summary>A single-line text field. With a limit, it shows how much of that is used.</summary>
    public static RichTextInputFieldWrapper Field(string placeholder = "", int limit = 0)
    {
        var field = new RichTextInputFieldWrapper { Limit = limit }.Sized(540, 64);
        _ = new FieldFace(field, placeholder);
        return field;
    }

    /// <summary>Clicks the button when the player presses Enter in the field, unless the button is locked.</summary>
    public static T Submits<T>(this T field, CustomButton button)
        where T : TextField
    {
        field.Submitted.Subscribe(_ => button.Click());
        return field;
    }

    /// <summary>Chooses a quantity: a number above a slider, with a minus and a plus beside it.</summary>
    public static QuantityStepper Stepper() => new();

    // --- values and notices

    /// <summary>A row of a table, with the label on the left and the value on the right.</summary>
    public static HorizontalGroup Field(string label, SceneObject value, params ReadOnlySpan<SceneObject> more) =>
        Field(Text(Type.Caption, label), value, more);

    public static HorizontalGroup Field(Label label, SceneObject value, params ReadOnlySpan<SceneObject> more)
    {
        label.Align = TextAlign.MiddleLeft;
        return Row(label, Spacer(), value).Put(more).Gap(12);
    }

    /// <summary>The current and the new value of something, with an arrow between them.</summary>
    public static HorizontalGroup BeforeAfter(SceneObject before, SceneObject after) =>
        Row(before, Glyph(Sign.Next, 30, Palette.Quiet), after);

    /// <summary>Shown in the middle of an empty list.</summary>
    public static EmptyNote Empty(string sentence, bool onPaper = true) => new(sentence, onPaper);

    public static Gauge Gauge(float value = 0, SKColor? hue = null) => new Gauge(value, hue).Sized(230, 16);

    public static Stars Stars(int count, int of = 5, float size = 38) => new(count, of, size);

    public static Badge Badge(string text = "") => new(text);

    /// <summary>Puts a badge on the upper right corner.</summary>
    public static T Badged<T>(this T part, Badge badge)
        where T : Component
    {
        badge.With(new LayoutElement { Ignored = true });
        badge.Place.Pin(1, 1).At(14, 4);
        badge.Place.Pivot = new Vector2(1, .5f);
        return part.Put(badge);
    }

    /// <summary>
    /// Puts a <see cref="Type.Tag"/> over the lower edge of an icon of this size, so that it doesn't cover the picture. Large amounts may be
    /// a little wider than the icon.
    /// </summary>
    public static void AtFoot(this Label tag, float iconSize)
    {
        tag.FontSize = Math.Clamp(iconSize * .16f, 20, 28);
        var place = tag.Place;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (Vector2.Zero, Vector2.UnitX, new(.5f));
        (place.SizeDelta, place.AnchoredPosition) = (new(iconSize * .1f, tag.FontSize * 1.3f), new(0, iconSize * .05f));
    }

    /// <summary>A speech bubble. Its position is the tip of its tail.</summary>
    public static Balloon Balloon(string text, float size = 30, float lean = 0) => new(text, size, lean);

    public static ToastFrame Toast(string text = "", string? sign = null, SKColor? hue = null) =>
        new(text, sign ?? Sign.Bell, hue ?? Palette.MintDeep);

    public static CurrencyChip Currency(Good good, string amount = "", bool plus = true) => new(good, amount, plus);

    // --- frames

    /// <summary>The header of a menu screen: the back button, the screen's name and the currencies.</summary>
    public static ScreenHeader Header(string title, params ReadOnlySpan<CurrencyChip> chips) => new(title, chips);

    /// <summary>A title on a dark label of its own.</summary>
    public static Ribbon Ribbon(string title) => new(title);

    public static Card Card(params ReadOnlySpan<SceneObject> parts) => new Card().Put(parts);

    /// <summary>Turns any graphic into a button.</summary>
    public static CustomButton Touchable(Graphic part, CustomButton.SE_TYPE sound = CustomButton.SE_TYPE.SELECT)
    {
        part.TakesHits = true;
        return part.Object.Add(new CustomButton { SeTypeValue = sound }).Responsive();
    }

    /// <summary>Makes a control with a look of its own grow under the mouse and shrink when pressed.</summary>
    public static T Responsive<T>(this T control)
        where T : Control
    {
        control.Feedback = new ScaleFeedback(control);
        return control;
    }

    /// <summary>A cell of a list, with a picture, a name, a short description and a number.</summary>
    public static Card ListCell(Component? picture, Label name, Label about, Label? number = null)
    {
        const float height = 96;
        var left = picture is null ? 32 : height + 12;
        var card = new Card().Sized(816, height);
        if (picture is not null)
        {
            picture.Place.Pin(0, .5f).At(14, 0).Sized(height - 24, height - 24);
            card.Put(picture);
        }
        name.Align = about.Align = TextAlign.MiddleLeft;
        var right = number is null ? 32 : 200;
        name.Place.Stretch(left, 44, right, 10);
        about.Place.Stretch(left, 10, right, 52);
        card.Put(name, about);
        if (number is null)
            return card;
        number.Align = TextAlign.MiddleRight;
        number.Place.Pin(1, .5f).At(-32, 0).Sized(160, 60);
        return card.Put(number);
    }

    public static IconFrame Icon(Sprite? picture = null, Rarity rarity = Rarity.R, Element element = Element.None, float size = 120) =>
        new IconFrame(picture, rarity, element).Sized(size, size);

    /// <summary>A <see cref="Art.Sign"/> with a dark rim, for use on a picture. On paper, give it a colour instead.</summary>
    public static Sticker Glyph(string sign, float size = 32, SKColor? hue = null) =>
        new Sticker(
            (sign, hue, "glyph"),
            (c, r) =>
            {
                for (var i = 0; hue is null && i < 12; i++)
                {
                    var (y, x) = MathF.SinCos(i * MathF.Tau / 12);
                    Art.Sign.Draw(c, sign, r.MidX + x * r.Width * .09f, r.MidY + y * r.Width * .09f, r.Width, Palette.Night);
                }
                Art.Sign.Draw(c, sign, r.MidX, r.MidY, r.Width, hue ?? SKColors.White);
            },
            8
        ).Sized(size, size);

    /// <summary>An element's sign.</summary>
    public static Sticker Mark(Element element, float size = 48) =>
        new Sticker((element, "mark"), (c, r) => c.Mark(element, r.MidX, r.MidY, r.Width / 2), 12).Sized(size, size);

    public static Sticker Seal(int seed, Element element, Rarity rarity, float size = 140) =>
        new Sticker((seed, element, rarity, "seal"), (c, r) => Items.Seal(c, r.MidX, r.MidY, r.Width / 2, seed, element, rarity)).Sized(
            size,
            size
        );

    /// <summary>A standing person or creature. The object's position is between the feet.</summary>
    public static Sticker Figure(Figure figure, float height, bool flip = false) =>
        Standing((figure, flip), height, c => figure.Draw(c, 0, 0, height, flip));

    public static Sticker Figure(Creature creature, float height, bool flip = false) =>
        Standing((creature, flip), height, c => creature.Draw(c, 0, 0, height, flip));

    static Sticker Standing(object what, float height, Action<SKCanvas> draw)
    {
        var figure = new Sticker(
            (what, height),
            (c, r) =>
            {
                c.Translate(r.MidX, r.Bottom);
                draw(c);
            },
            height * .45f
        ).Sized(height * .8f, height);
        figure.Place.Pivot = new Vector2(.5f, 0);
        return figure;
    }

    /// <summary>A picture frame with a white rim, which clips its content.</summary>
    public static PictureFrame Window(float radius = 26, params ReadOnlySpan<SceneObject> parts) => new PictureFrame(radius).Put(parts);

    /// <summary>Large letters, each a sticker of its own: for the title screen and special moments.</summary>
    public static Sticker Letters(string text, float size, float tilt = 5, params SKColor[] colors) =>
        new Sticker(
            (text, size, tilt, colors.Length > 0 ? colors[0] : default),
            (c, r) => c.Letters(text, r.MidX, r.MidY, size, tilt, colors),
            size * .5f
        ).Sized(Print.Width(text, size) + size * .04f * (text.Length - 1), size);

    /// <summary>A name in the lettering of a <see cref="Livery"/>, as large as fits.</summary>
    public static Sticker Lettering(string text, string livery, float width, float height) =>
        new Sticker((text, livery), (c, r) => Livery.Of(livery)!.Write(c, text, r)).Sized(width, height);

    /// <summary>One of the <see cref="Motifs"/>, cut out as a sticker.</summary>
    public static Sticker Motif(string word, float size) =>
        new Sticker((word, "motif"), (c, r) => Motifs.Of(word).Draw(c, r.MidX, r.MidY, r.Width / 110, rim: 9)).Sized(size, size);

    /// <summary>Darkens the screen under a dialog, and blocks taps on it.</summary>
    public static Image Shade() => new Image { Color = Palette.Night.Deep(.5f).Fade(.74f) };

    /// <summary>A thin line between two parts of a panel.</summary>
    public static Image Rule(float width) => new Image { Color = Palette.Crease.Deep(.05f), TakesHits = false }.Sized(width, 3);

    // --- scrolling

    /// <summary>A list with a scroll bar on the right. Its components form a column, unless a single one has its own layout.</summary>
    public static CustomScrollRect Scroll(params ReadOnlySpan<SceneObject> parts)
    {
        SceneObject content;
        if (parts.Length == 1 && parts[0].Get<LayoutGroup>() is not null)
            content = parts[0];
        else
        {
            var column = Column(parts);
            (column.Align, column.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
            content = column;
        }
        if (content.Get<FitToContent>() is null)
            content.Add(new FitToContent { Width = false });
        return ScrollOver(content);
    }

    /// <summary>A column as high as its content. Beyond <paramref name="mostHeight"/> it scrolls.</summary>
    public static CustomScrollRect ScrollColumn(float mostHeight, params ReadOnlySpan<SceneObject> parts)
    {
        var column = Column(parts).Gap(24).Aligned(LayoutAlign.UpperCenter).Padded(new Padding(0, 0, 10, 16));
        return Scroll(column).With(new HeightOfContent(column, mostHeight)).FillAcross();
    }

    sealed class HeightOfContent(LayoutGroup content, float most) : Component, ISizeSource
    {
        public float PreferredSize(int axis) => axis == 0 ? content.PreferredSize(0) : Math.Min(most, content.PreferredSize(1));
    }

    /// <summary>Puts a list into a <see cref="Tray"/>, which extends this far beyond it.</summary>
    public static T InTray<T>(this T list, float sides = 16, float ends = 0)
        where T : Component
    {
        var tray = new Tray().Floating().Placed(p => p.Stretch(-sides, -ends, -sides, -ends));
        list.Put(tray);
        tray.Object.SetFirst();
        return list;
    }

    /// <summary>A scrolling list whose content sets its own size, such as a recycling one.</summary>
    public static CustomScrollRect ScrollOver(SceneObject content, bool horizontal = false)
    {
        // Rims, shadows and badges of the cells reach a little beyond the list's edge.
        const float rim = 28;
        var scroll = new CustomScrollRect
        {
            Horizontal = horizontal,
            Vertical = !horizontal,
            Content = content,
        };
        scroll.Object.Add(new Image { Color = SKColors.Transparent });
        var viewport = new SceneObject("Viewport");
        viewport.Add(new ClipBox());
        viewport.Place.Stretch(horizontal ? 0 : -rim, horizontal ? -rim : 0, horizontal ? 0 : -rim, horizontal ? -rim : 0);
        scroll.Viewport = viewport;
        var place = content.Place;
        place.AnchorMin = horizontal ? Vector2.Zero : Vector2.UnitY;
        place.AnchorMax = horizontal ? Vector2.UnitY : Vector2.One;
        place.Pivot = horizontal ? new Vector2(0, .5f) : new Vector2(.5f, 1);
        place.SizeDelta = horizontal ? new(place.SizeDelta.X, -rim * 2) : new(-rim * 2, place.SizeDelta.Y);
        place.AnchoredPosition = Vector2.Zero;
        scroll.Put(viewport.Put(content));
        if (!horizontal)
        {
            var bar = new ScrollBar(scroll);
            (bar.Place.AnchorMin, bar.Place.AnchorMax, bar.Place.Pivot) = (new(1, 0), new(1, 1), new(0, .5f));
            (bar.Place.SizeDelta, bar.Place.AnchoredPosition) = (new(12, -8), new(20, 0));
            scroll.Put(bar);
        }
        return scroll;
    }

    /// <summary>
    /// A list of any length on a few recycled cells. Place it, then call <see cref="InfiniteScroll.Fill"/> with a cell's template.
    /// </summary>
    public static InfiniteScroll RecyclingList(float space = 16, bool horizontal = false)
    {
        var content = new SceneObject("Content");
        var scroll = ScrollOver(content, horizontal);
        return scroll.Object.Add(
            new InfiniteScroll
            {
                ScrollRect = scroll,
                ScrollContent = content,
                Space = space,
                ScrollDirection = horizontal ? InfiniteScroll.Direction.Horizontal : InfiniteScroll.Direction.Vertical,
                ScrollItemOffset = horizontal ? Vector2.Zero : new Vector2(0, 10),
                ContentMargin = new Vector2(0, 8),
            }
        );
    }
}
