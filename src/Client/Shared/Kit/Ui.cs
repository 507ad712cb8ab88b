using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo;

/// <summary>
/// The UI kit of all screens. Choose a widget by its purpose: colours, radii and fonts are up to the kit, so a change of style is a change
/// in one place.
/// </summary>
public static partial class Ui
{
    // --- texts

    /// <summary>A text that shrinks to fit its box. By default its style sets the alignment.</summary>
    public static Label Text(TextStyle style, string text = "", TextAlign? align = null) =>
        new(text, align is { } side ? style with { Align = side } : style);

    // --- buttons

    /// <summary>The main action. One per screen, at the lower right.</summary>
    public static CustomButton Primary(string label, string? sign = null, float size = 0) =>
        Dress(new CustomButton { SeTypeValue = CustomButton.SE_TYPE.DECIDE }, Act.Primary, label, sign, size: size);

    /// <summary>An alternative action.</summary>
    public static CustomButton Secondary(string label, string? sign = null, float size = 0) =>
        Dress(new CustomButton { SeTypeValue = CustomButton.SE_TYPE.DECIDE }, Act.Secondary, label, sign, size: size);

    /// <summary>The labels of buttons that leave a dialog, or one of its modes, without doing anything.</summary>
    internal static readonly string[] CancelWords = ["閉じる", "やめる", "戻る", "キャンセル", "いいえ"];

    /// <summary>Minor actions, such as back, cancel and filter. Only those that leave play the cancel sound.</summary>
    public static CustomButton Quiet(string label, string? sign = null, float size = 0)
    {
        var sound = CancelWords.Contains(label) ? CustomButton.SE_TYPE.CANCEL : CustomButton.SE_TYPE.DECIDE;
        return Dress(new CustomButton { SeTypeValue = sound }, Act.Quiet, label, sign, size: size);
    }

    /// <summary>Receives or pays something. With a price, the coin is shown before the label.</summary>
    public static CustomButton Gold(string label, string? sign = null, float size = 0, Good? price = null) =>
        Dress(new CustomButton { SeTypeValue = CustomButton.SE_TYPE.DECIDE }, Act.Gold, label, sign, price, size);

    /// <summary>An action that can't be undone. Use it only to answer a question.</summary>
    public static CustomButton Danger(string label, string? sign = null, float size = 0) =>
        Dress(new CustomButton { SeTypeValue = CustomButton.SE_TYPE.DECIDE }, Act.Danger, label, sign, size: size);

    /// <summary>The close button in the corner of a dialog.</summary>
    public static CustomButton CloseMark()
    {
        var mark = IconButton(Sign.Close, Act.Quiet, 72).Floating().Named("CloseMark");
        mark.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        mark.Place.Pin(1, 1).At(16, 16);
        return mark;
    }

    /// <summary>A square button with a <see cref="Sign"/> alone.</summary>
    public static CustomButton IconButton(string sign, Act act = Act.Secondary, float size = 76)
    {
        var button = Dress(new CustomButton { SeTypeValue = CustomButton.SE_TYPE.DECIDE }, act, "", sign, size: size * .46f);
        return button.Sized(size, size);
    }

    /// <summary>Gives any kind of button the look of the kit.</summary>
    public static T Dress<T>(T button, Act act, string label, string? sign = null, Good? price = null, float size = 0)
        where T : CustomButton
    {
        button.Object.Name = label.Length > 0 ? label : "Button";
        button.Place.Size = new(300, 84);
        SystemSounds.Prepare();
        _ = new ButtonFace(button, act, label, sign, price, size);
        return button;
    }

    /// <summary>Sets the text of a button.</summary>
    public static T Say<T>(this T button, string label)
        where T : CustomButton
    {
        if (button.Get<ButtonFace>() is { } face)
            face.Text = label;
        return button;
    }

    /// <summary>The buttons of a dialog: "no" on the left, "yes" on the right.</summary>
    public static ButtonRow Buttons(params ReadOnlySpan<CustomButton> buttons) => new(buttons);

    // --- pictures

    /// <summary>An item of the inventory or the shop, cut out as a sticker.</summary>
    public static Sticker Item(Good good, float size = 72, Element? hue = null) =>
        new Sticker((good, hue, "item"), (c, r) => Items.Of(good, hue?.Hue()).Draw(c, r.MidX, r.MidY, r.Width / 110, rim: 9)).Sized(
            size,
            size
        );

    /// <summary>A picture by its address, such as "item_0001" or "unit_icon_0012"; see <see cref="ArtAddress"/> for the kinds.</summary>
    public static Image Sprite(string address, float width = 0, float height = 0)
    {
        var image = new Image(Pictures.Of(address));
        image.SetNativeSize();
        return width > 0 ? image.Sized(width, height > 0 ? height : width) : image;
    }

    public static Image Sprite(Sprite? sprite, float width, float height) => new Image(sprite).Sized(width, height);

    // --- frames

    /// <summary>A sheet of paper, whose components are placed by hand.</summary>
    public static Panel Panel(string? title = null, params ReadOnlySpan<SceneObject> parts) => new Panel(title).Put(parts);

    /// <summary>The frame of a dialog, with a column in the middle and <see cref="Buttons"/> along the lower edge.</summary>
    public static Panel Dialog(string title, float width, float height, params ReadOnlySpan<SceneObject> parts)
    {
        var panel = new Panel(title).Sized(width, height);
        var body = Column().Named("Body");
        body.Spacing = 24;
        var hasButtons = false;
        foreach (var part in parts)
        {
            if (part.Get<ButtonRow>() is null)
            {
                body.Put(part);
                continue;
            }
            hasButtons = true;
            part.Place.Pin(.5f, 0).At(0, 48).Sized(width - 96, ButtonRow.Height);
            panel.Put(part);
        }
        body.Place.Stretch(56, hasButtons ? 48 + ButtonRow.Height + 20 : 48, 56, title.Length > 0 ? 60 : 48);
        return panel.Put(body);
    }

    /// <summary>
    /// A dialog as high as its components, which form a column. Put content of unlimited height into a <see cref="ScrollColumn"/>.
    /// </summary>
    public static Panel Dialog(string title, float width, params ReadOnlySpan<SceneObject> parts)
    {
        var body = new VerticalGroup
        {
            Spacing = 24,
            Align = LayoutAlign.MiddleCenter,
            Padding = new Padding(56, 56, 72, 48),
        };
        foreach (var part in parts)
            if (part.Get<ButtonRow>() is { } buttons)
                buttons.FillAcross().High(ButtonRow.Height + 12).Get<HorizontalGroup>()!.Padded(new Padding(0, 0, 12, 0));
        return new Panel(title).Sized(width, 0).With(body).With(new FitToContent { Width = false }).Put(parts);
    }

    /// <summary>The background of menus.</summary>
    public static Sticker Desk(SKColor? hue = null)
    {
        var desk = new Sticker((hue, "desk"), (c, r) => Landscapes.Desk(c, r, hue), 0).Named("Desk");
        desk.Place.Stretch();
        return desk;
    }

    /// <summary>A landscape that fills its parent.</summary>
    public static Sticker Backdrop(
        Land land,
        int seed = 1,
        float focus = .72f,
        float ground = .74f,
        float size = 1,
        LandParts parts = LandParts.All
    )
    {
        var picture = new Sticker(
            (land, seed, focus, ground, size, parts),
            (c, r) => Landscapes.Draw(c, r, land, seed, focus, ground, size, parts),
            0
        );
        picture.Place.Stretch();
        return picture.Named("Backdrop");
    }
}
