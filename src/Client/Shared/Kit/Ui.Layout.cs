using System.Numerics;

namespace Tarvo;

// Layout. Positions are measured from the upper left corner, y down.
public static partial class Ui
{
    /// <summary>Arranges components side by side, centred in the row.</summary>
    public static HorizontalGroup Row(params ReadOnlySpan<SceneObject> parts) =>
        new HorizontalGroup { Spacing = 16, Align = LayoutAlign.MiddleCenter }.Put(parts);

    /// <summary>Arranges components one below the other, centred in the column.</summary>
    public static VerticalGroup Column(params ReadOnlySpan<SceneObject> parts) =>
        new VerticalGroup { Spacing = 16, Align = LayoutAlign.MiddleCenter }.Put(parts);

    /// <summary>Sets the gap between the components of a row or column; 16 by default.</summary>
    public static T Gap<T>(this T group, float gap)
        where T : LineGroup
    {
        group.Spacing = gap;
        return group;
    }

    /// <summary>Sets where the components are when there is room to spare; in the middle by default.</summary>
    public static T Aligned<T>(this T group, LayoutAlign align)
        where T : LayoutGroup
    {
        group.Align = align;
        return group;
    }

    public static T Padded<T>(this T group, Padding padding)
        where T : LayoutGroup
    {
        group.Padding = padding;
        return group;
    }

    public static T Padded<T>(this T group, float sides, float ends)
        where T : LayoutGroup => group.Padded(new Padding(sides, sides, ends, ends));

    /// <summary>Makes a component fill the rest of its row or column. Several share it in proportion to their numbers.</summary>
    public static T Grow<T>(this T part, float share = 1)
        where T : Component
    {
        ElementOf(part).Grow = share;
        return part;
    }

    /// <summary>Makes a component as wide as its column, or as high as its row. The rows and columns around it stretch with it.</summary>
    public static T FillAcross<T>(this T part)
        where T : Component
    {
        ElementOf(part).Fills = true;
        return part;
    }

    /// <summary>Sets a component's width in a row or column, whatever its content. Its height still follows its content.</summary>
    public static T Wide<T>(this T part, float width)
        where T : Component
    {
        var element = ElementOf(part);
        (element.PreferredWidth, element.Rigid) = (width, true);
        return part;
    }

    /// <summary>Sets a component's height in a row or column, whatever its content.</summary>
    public static T High<T>(this T part, float height)
        where T : Component
    {
        ElementOf(part).PreferredHeight = height;
        return part;
    }

    /// <summary>Takes a component out of the layout of its row, column or card. Place it by hand.</summary>
    public static T Floating<T>(this T part)
        where T : Component
    {
        ElementOf(part).Ignored = true;
        return part;
    }

    /// <summary>Pushes its neighbours to the ends of their row or column.</summary>
    public static LayoutElement Spacer() => new LayoutElement { Grow = 1 }.Named("Spacer");

    /// <summary>Puts a row or column on a card. In a group, the card is as long as its content and fills the group across.</summary>
    public static Card Holding(this Card card, Component content, Padding? padding = null) =>
        card.Around(content, padding ?? new Padding(28, 28, 20, 20));

    /// <summary>Puts a row or column on a panel, clear of its stitches and its title.</summary>
    public static Panel Holding(this Panel panel, Component content, Padding? padding = null) =>
        panel.Around(content, padding ?? new Padding(56, 56, panel.Title.Length > 0 ? 64 : 40, 40));

    static T Around<T>(this T ground, Component content, Padding padding)
        where T : Graphic => ground.With(new VerticalGroup { Padding = padding }).Put(content.Grow().FillAcross()).FillAcross();

    static LayoutElement ElementOf(Component part) => part.Get<LayoutElement>() ?? part.Object.Add(new LayoutElement());

    /// <summary>Arranges cells of the same size row by row.</summary>
    public static GridGroup Grid(int columns, float cellWidth, float cellHeight, float gap, params ReadOnlySpan<SceneObject> cells) =>
        new GridGroup
        {
            Columns = columns,
            CellSize = new Vector2(cellWidth, cellHeight),
            Spacing = new Vector2(gap),
        }.Put(cells);

    /// <summary>An object that fills its parent: the root of a screen, or a layer in it.</summary>
    public static SceneObject Layer(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var layer = new SceneObject(name).Put(parts);
        layer.Place.Stretch();
        return layer;
    }

    /// <summary>A layer that is hidden until a view component fades it in.</summary>
    public static SceneObject ComingLayer(string name, params ReadOnlySpan<SceneObject> contents)
    {
        var layer = Layer(name, contents);
        layer.Add(new CanvasGroup());
        layer.Active = false;
        return layer;
    }

    public static T Sized<T>(this T part, float width, float height)
        where T : Component
    {
        part.Place.Size = new Vector2(width, height);
        return part;
    }

    /// <summary>Makes a group as large as its content.</summary>
    public static T Fit<T>(this T group)
        where T : LayoutGroup => group.With(new FitToContent());

    /// <summary>Places a component: the distance of its upper left corner from its parent's, and its size.</summary>
    public static T Spot<T>(this T part, float x, float y, float width, float height)
        where T : Component
    {
        part.Object.Spot(x, y, width, height);
        return part;
    }

    public static SceneObject Spot(this SceneObject part, float x, float y, float width, float height)
    {
        var place = part.Place;
        place.AnchorMin = place.AnchorMax = new Vector2(0, 1);
        place.Size = new Vector2(width, height);
        place.AnchoredPosition = new Vector2(x + width * place.Pivot.X, -y - height * (1 - place.Pivot.Y));
        return part;
    }

    /// <summary>The same on a screen of 1920 x 1080. In a larger window, the component keeps its distance from the given side.</summary>
    public static T OnScreen<T>(this T part, float x, float y, float width, float height, LayoutAlign side = LayoutAlign.UpperLeft)
        where T : Component
    {
        part.Spot(x, y, width, height);
        var hold = new Vector2((int)side % 3 / 2f, 1 - (int)side / 3 / 2f);
        var place = part.Place;
        place.AnchoredPosition += (new Vector2(0, 1) - hold) * new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        place.AnchorMin = place.AnchorMax = hold;
        return part;
    }

    /// <summary>Stretches a component anchored to the top: in a higher window it stays as near to the bottom as on 1920 x 1080.</summary>
    public static T DownToFoot<T>(this T part)
        where T : Component
    {
        var place = part.Place;
        var (min, max) = (place.OffsetMin, place.OffsetMax);
        place.AnchorMin = place.AnchorMin with { Y = 0 };
        (place.OffsetMin, place.OffsetMax) = (min with { Y = min.Y + Screen.ReferenceHeight }, max);
        return part;
    }
}
