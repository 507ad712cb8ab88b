/*
 * Turns the blocks of a page into scene objects: Show calls Make for each block in page order and
 * puts the results in its list. Field adds to _fields and Submit to _entered, and Clear empties
 * both before the next page is built. Links and plain buttons go through Leading to Follow, while
 * a submit button gathers the input into its form and hands that to Send. Pictures arrive later,
 * so their blocks are returned before the image is there.
 */
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View;

// Creates the UI for each kind of block.
public sealed partial class WebPageView
{
    /// <summary>
    /// What a block's Address means depends on its kind: a link for Link and Button, a picture's
    /// source for Speech and Picture, and the name of a form value for Field, Submit and Choice. A
    /// kind without a case falls back to small wrapped text, so its words still show.
    /// </summary>
    SceneObject Make(PageBlock block) =>
        block.Kind switch
        {
            PageBlock.KIND.Speech => Speech(block),
            PageBlock.KIND.Title => Words(block.Text, Type.Question, TextAlign.TopLeft),
            PageBlock.KIND.Heading => Words(block.Text, Type.Heading with { Color = Palette.Dusk, Wrap = true }, TextAlign.TopLeft),
            PageBlock.KIND.Note => Words(block.Text, Type.Note with { Wrap = true }, TextAlign.TopLeft),
            PageBlock.KIND.Warning => Words(block.Text, Type.Small with { Color = Palette.CoralDeep, Wrap = true }, TextAlign.TopLeft),
            PageBlock.KIND.Code => Framed(Words(block.Text, Type.Question, TextAlign.Centered)),
            PageBlock.KIND.Fact => Fact(block),
            PageBlock.KIND.Link => Link(block),
            PageBlock.KIND.Button => Centered(Leading(Ui.Secondary(block.Text), block.Address)),
            PageBlock.KIND.Field => Field(block),
            PageBlock.KIND.Submit => Centered(Submit(block)),
            PageBlock.KIND.Choice => Choice(block),
            PageBlock.KIND.Picture => Picture(block),
            _ => Words(block.Text, Type.Small with { Wrap = true }, TextAlign.TopLeft),
        };

    /// <summary>Shows a server's text as it is, without markup.</summary>
    static Label Words(string text, TextStyle style, TextAlign align) => new(text, style with { Align = align }) { Markup = false };

    /// <summary>
    /// Gives the object a fixed preferred height in the page's list, for content that is stretched
    /// or placed by hand.
    /// </summary>
    static SceneObject Tall(SceneObject thing, float height)
    {
        thing.Add(new LayoutElement { PreferredHeight = height });
        return thing;
    }

    static SceneObject Centered(CustomButton button)
    {
        // The row mustn't control the button's size, or the 560 by 84 set here would be lost. The
        // row's height of 100 leaves 16 around it.
        var row = Ui.Row(button.Sized(560, 84));
        (row.ControlWidth, row.ControlHeight) = (false, false);
        return Tall(row, 100);
    }

    static SceneObject Framed(Label text)
    {
        text.Place.Stretch(24, 8, 24, 8);
        return Tall(new Card().Put(text), 96);
    }

    /// <summary>
    /// The face loads on its own, and the text shows without waiting for it. The card starts at
    /// 124, which leaves 20 beside the 104 wide face even while that is hidden.
    /// </summary>
    SceneObject Speech(PageBlock block)
    {
        var face = new Image { TakesHits = false };
        face.Place.Pin(0, .5f).At(0, 0).Sized(104, 104);
        ShowPicture(face, block.Address).Forget();
        var text = Words(block.Text, Type.Small with { Wrap = true }, TextAlign.MiddleLeft);
        text.Place.Stretch(28, 8, 20, 8);
        var card = new Card().Put(text);
        card.Place.Stretch(124, 4, 4, 4);
        return Tall(new SceneObject("Speech").Put(face, card), 112);
    }

    /// <summary>Shows the picture's description until the picture has loaded, or for good if it can't be loaded.</summary>
    SceneObject Picture(PageBlock block)
    {
        var (picture, description) = (
            new Image { TakesHits = false },
            Words(block.Text, Type.Note with { Wrap = true }, TextAlign.Centered)
        );
        var row = Ui.Row(picture, description);
        Show().Forget();
        return row;

        async Task Show()
        {
            if (await ShowPicture(picture, block.Address) is not { } size)
                return;
            // Shrinks a wide picture to the page's width less 80, but never enlarges one. On a
            // page 1080 wide, a picture of 2000 gets a scale of 0.5, and one of 600 keeps its
            // size.
            var scale = Math.Min(1, (_place.Place.Size.X - 80) / size.Width);
            picture.Wide(size.Width * scale).High(size.Height * scale);
            description.Object.Active = false;
        }
    }

    /// <summary>Loads pictures only from the page's own server, so that no other one learns what the player reads.</summary>
    async Task<SkiaSharp.SKSize?> ShowPicture(Image image, string source)
    {
        // Runs before the first await, so the image is already hidden when the caller goes on. On
        // every failure below it stays hidden and the result is null.
        image.Object.Active = false;
        if (
            Resolve(source) is not { } address
            || !IsOwn(address)
            || await NetworkSprite.Load(address.AbsoluteUri, image.Gone) is not { } sprite
        )
            return null;
        // Ties the sprite to its image: it is disposed of when the image goes, so nothing else may
        // keep it.
        image.Gone.Register(sprite.Dispose);
        (image.Sprite, image.Object.Active) = (sprite, true);
        return sprite.NativeSize;
    }

    static SceneObject Fact(PageBlock block) =>
        Ui.Row(
                Words(block.Text, Type.Small with { Wrap = true }, TextAlign.MiddleLeft).Wide(440),
                Words(block.Detail, Type.Small with { Wrap = true }, TextAlign.MiddleLeft).Grow()
            )
            .Gap(24)
            .Aligned(LayoutAlign.UpperLeft);

    SceneObject Link(PageBlock block)
    {
        var text = Words(block.Text, Type.Heading with { Size = 28 }, TextAlign.MiddleLeft);
        var hasDetail = block.Detail.Length > 0;
        // A marked link's text starts at 120 instead of 32, to leave room for the badge.
        text.Place.Stretch(block.IsMarked ? 120 : 32, hasDetail ? 40 : 8, 64, 10);
        var card = new Card().Put(text, Ui.Glyph(Sign.Next, 24, Palette.Quiet).Placed(static place => place.Pin(1, .5f).At(-28, 0)));
        if (block.IsMarked)
        {
            var badge = Ui.Badge("NEW");
            badge.Place.Pin(0, .5f).At(20, 0);
            card.Put(badge);
        }
        if (hasDetail)
        {
            var detail = Words(block.Detail, Type.Note, TextAlign.MiddleLeft);
            detail.Place.Stretch(block.IsMarked ? 120 : 32, 10, 64, hasDetail ? 56 : 10);
            card.Put(detail);
        }
        return Tall(Leading(Ui.Touchable(card), block.Address), hasDetail ? 104 : 76);
    }

    SceneObject Field(PageBlock block)
    {
        // Detail holds the length limit: "20" gives 20, while an empty or unreadable one gives
        // 100.
        var field = Ui.Field(block.Text, int.TryParse(block.Detail, out var limit) ? limit : 100);
        field.Text = block.Form!.Values[block.Address];
        // Submit finds the field here, both to bind Enter and to read its text. Until then, typed
        // text isn't in the form's values.
        _fields.Add((block, field));
        return Tall(field, 72);
    }

    static SceneObject Choice(PageBlock block)
    {
        const int InRow = 3;
        // One group spans all rows, so a choice in one row clears that in another. Seven options
        // make rows of 3, 3 and 1.
        var (group, list) = (new ToggleGroup(), Ui.Column().Gap(16));
        foreach (var options in block.Options.Chunk(InRow))
            list.Put(Ui.Row([.. options.Select(option => Chip(option.Text, option.Value).Object)]).Gap(16));
        return list.With(group);

        CustomToggle Chip(string text, string value)
        {
            var chip = Ui.Chip(text).Wide(360).High(68);
            (chip.IsOn, chip.Group) = (block.Form!.Values[block.Address] == value, group);
            // Stores a choice at once, unlike a field. Only the chip that turns on writes, so the
            // one turning off can't overwrite the new value.
            chip.Changed.Where(static isOn => isOn).Subscribe(_ => block.Form.Values[block.Address] = value);
            return chip;
        }
    }

    CustomButton Submit(PageBlock block)
    {
        var (button, form) = (Ui.Secondary(block.Text), block.Form!);
        // Add is true only for a form's first button, which gets Enter for the fields made so far.
        // That relies on blocks being made in page order.
        if (_entered.Add(form))
            foreach (var (_, field) in _fields.Where(field => field.Block.Form == form))
                field.Submits(button);
        button.Clicked.Subscribe(_ =>
        {
            // Copies the fields of all forms, each into its own. The button's own value comes next
            // and wins if the names match: an Address of "act" with a Detail of "delete" stores
            // "delete" under "act". Send comes last because it encodes the form.
            foreach (var (its, field) in _fields)
                its.Form!.Values[its.Address] = field.Text;
            if (block.Address.Length > 0)
                form.Values[block.Address] = block.Detail;
            Send(form);
        });
        return button;
    }

    /// <summary>Offers the browser for a page that the game can show only in part.</summary>
    SceneObject BrowserOffer(Uri address)
    {
        var button = Ui.Quiet("ブラウザで開く");
        // Opens the browser directly, since Follow would load an address on the page's own server
        // in this view again.
        button.Clicked.Subscribe(_ => BrowserTabs.OpenURL(address.AbsoluteUri));
        var note = Words(
            "このページには、ゲームの中では表示できないところがあります。",
            Type.Warning with
            {
                Wrap = true,
            },
            TextAlign.MiddleLeft
        );
        return Ui.Row(note.Grow(), button.Wide(340).High(72)).Gap(24);
    }

    /// <summary>
    /// Returns the button's own type, so that callers can go on to size or wrap it.
    /// </summary>
    T Leading<T>(T button, string address)
        where T : CustomButton
    {
        button.Clicked.Subscribe(_ => Follow(address));
        return button;
    }
}
