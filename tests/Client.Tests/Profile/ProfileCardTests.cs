/*
 * Plays the profile card as a player would, with taps, drags and typed text, and then reads the
 * models, the labels on screen and what the server has kept. xUnit makes a new instance for each
 * test, so each one has its own veteran's game, while the server is handed in from outside.
 * OpenCard leads from the home screen to the player's own card, and Pick, Write and Choose work
 * the dialogs that open from there. Profile and Decorations are looked up anew at each read, so
 * they follow what the game shows at that moment.
 */
using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Server.Chat;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View.Home;
using Tarvo.View.Shared;

namespace Tarvo.Client.Tests.Profile;

public sealed class ProfileCardTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// The player owns all titles, frames, backgrounds and logos, so the pickers have enough to
    /// offer. The card starts bare, which lets the tests find the first decoration they pick at
    /// index 0.
    /// </summary>
    readonly HomeGame _game = HomeGame.OfVeteran(server, player =>
    {
        var owned = player.Get<BelongingsSection>();
        owned.Titles = [.. server.World.Rows<TitleMaster>().Select(row => row.Code)];
        owned.IconFrames = [.. server.World.Rows<IconFrameMaster>().Select(row => row.Code)];
        owned.ProfileBackgrounds = [.. server.World.Rows<ProfileBackgroundMaster>().Select(row => row.Code)];
        owned.Logos = [.. server.World.Rows<LogoMaster>().Select(row => row.Code)];
        player.Get<ProfileSection>().Profile.ProfileDecorations.Clear();
    });

    Data.DTO.ProfileDTO Profile => _game.Get<ProfileModel>().Profile;
    List<DecorationPresenter> Decorations => _game.Find<ProfileCardView>().Object.GetAllInChildren<DecorationPresenter>();

    public void Dispose() => _game.Dispose();

    void OpenCard()
    {
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Menu")!);
        _game.Idle();
        _game.TapThrough("プロフィール");
    }

    /// <summary>
    /// Counts from 0 within the list that the picker shows now, so the tab has to be chosen first.
    /// </summary>
    void Pick(int number)
    {
        var cells = _game.Find<ProfileDecorationItemListDialogView>().Object.GetAllInChildren<DecorationListItemIconPresenter>();
        _game.Tap(cells[number].Object);
        _game.Idle();
    }

    /// <summary>
    /// Sets the whole text at once instead of typing it, so an empty string clears the field.
    /// </summary>
    void Write(string button, string text)
    {
        _game.TapThrough(button);
        _game.Find<View.InputDialogView>().ChangeText(text);
        _game.TapThrough("決定");
    }

    /// <summary>
    /// Takes the first cell that fits and throws if there is none. A cell's item may be null, which
    /// the type patterns passed in simply reject.
    /// </summary>
    void Choose(Func<object?, bool> isWanted)
    {
        _game.Run(.6);
        _game.Tap(
            _game
                .Find<ProfileConfigListPresenter>()
                .Object.GetAllInChildren<ProfileConfigListItemPresenter>()
                .First(cell => isWanted(cell.Item))
                .Object
        );
    }

    /// <summary>
    /// In world coordinates, as Drag takes them. Ask again after a drag, since the old value
    /// doesn't move along.
    /// </summary>
    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    [Fact]
    public void Texts_are_written_and_the_card_becomes_a_picture()
    {
        OpenCard();
        // The tag in the name is there on purpose: it must appear as written, so both labels that
        // show it are expected to have markup off.
        Write("名前", "<b>ほしの子");
        // An empty name isn't taken over; the name written before is still expected further down.
        Write("名前", "");
        Write("ひとこと", "三十文字まで書けるので、ながいながい自己紹介をしてみました。");
        _game.Save("own");

        // On the card, and on the home screen behind it.
        Assert.Equal([false, false], _game.Labels().Where(label => label.Text == "<b>ほしの子").Select(label => label.Markup));
        // The same holds for the comment: clearing it leaves the earlier one in the profile.
        Write("ひとこと", "");
        Assert.Equal(
            ("<b>ほしの子", "三十文字まで書けるので、ながいながい自己紹介をしてみました。"),
            (Profile.PlayerName, Profile.Comment)
        );
        _game.TapThrough("コピー", "OK");
        Assert.Equal(Profile.DisplayId, _game.Device.Clipboard);

        // The folder is static and outlives this test, so it is put back in the finally block;
        // otherwise later screenshots would go to a folder that has been deleted.
        var (before, folder) = (Tarvo.Shared.Screenshot.Folder, Directory.CreateTempSubdirectory());
        Tarvo.Shared.Screenshot.Folder = folder.FullName;
        try
        {
            _game.Tap("画像にする");
            _game.UntilSeen("保存しました");
            var file = Assert.Single(folder.GetFiles());
            using var picture = SKBitmap.Decode(file.FullName);
            // Checks only the shape, about 1.86 to 1, so the picture may have another resolution.
            Assert.Equal(1880 / 1010f, picture.Width / (float)picture.Height, .01f);
            // Keeps a copy to look at when the PICTURES variable names a folder; without it this
            // step is skipped.
            if (Environment.GetEnvironmentVariable("PICTURES") is { } pictures)
                file.CopyTo(Path.Combine(pictures, "card-capture.png"), overwrite: true);
        }
        finally
        {
            Tarvo.Shared.Screenshot.Folder = before;
            folder.Delete(recursive: true);
        }
        _game.Press(Key.Escape);
        _game.Idle();
        Assert.False(_game.Sees("ひとこと"));
    }

    [Fact]
    public void A_card_is_decorated_saved_and_found_again()
    {
        OpenCard();
        _game.TapThrough("飾る");
        // The third background, which is the profile_bg_0003 expected after saving.
        Pick(2);
        _game.Save("backgrounds");
        _game.TapThrough("シール");
        Pick(0);
        var seal = Decorations[0];
        var from = Middle(seal.Object);
        _game.Drag(from, from + new Vector2(500, -100));
        var (centre, handle) = (Middle(seal.Object), Middle(seal.Object.FindDeep("Turn")!));
        var arm = handle - centre;
        // (-Y, X) is the arm after a quarter turn, and 1.4 makes it longer, so one drag both turns
        // and scales the seal. An arm of (30, 40) would become (-40, 30) and then (-56, 42).
        _game.Drag(handle, centre + 1.4f * new Vector2(-arm.Y, arm.X));
        _game.Save("seals");
        _game.TapThrough("その他");
        Pick(1);
        // Aims far beyond the card; the saved height must still lie between 280 and 338, so the
        // decoration is held back at the edge.
        _game.Drag(Middle(Decorations[1].Object), new Vector2(380, 2000), frames: 40);
        _game.Save("others");
        _game.TapThrough("ユニット");
        Pick(0);
        // Mirrors the unit, the only one of the three expected to be saved as reversed.
        _game.Tap(Decorations[2].Object.FindDeep("Mirror")!);
        _game.Save("units");
        // Tapping the seal moves it from the first place to the last, which is why it is found at
        // saved[2] below.
        _game.Tap(seal.Object);
        // Three decorations are on the card by now, but this count gives 2, so it can't stand in
        // for Decorations.Count.
        Assert.Equal(2, _game.Get<ProfileDecorationItemListDialogModel>().CurrentDecorationCount);
        _game.TapThrough("できあがり");
        _game.Save("saved");

        // Empties the profile on the client, so that the values checked next can only come from
        // the server's answer.
        _game.Get<ProfileModel>().UpdateProfile(new());
        _game.Wait(_game.Get<ProfileModel>().GetProfile(_game.Get<PlayerDataModel>().Player.DisplayId));
        var saved = Profile.ProfileDecorations;
        Assert.Equal("profile_bg_0003", Profile.ProfileBackgroundCode);
        Assert.Equal([(0, 404, false), (1, 301, true), (2, 302, false)], saved.Select(slot => (slot.Index, slot.Kind, slot.IsReverse)));
        Assert.InRange(saved[0].YPos, 280, 338);
        Assert.Equal(
            (200, -100, 96, .7),
            (Math.Round(saved[2].XPos), Math.Round(saved[2].YPos), Math.Round(saved[2].Rotate), Math.Round(saved[2].Scale, 2))
        );

        // Stripping the card and leaving with Escape is undone, and all three decorations return.
        // Only the second round, which ends with the confirming button, empties the card and the
        // profile.
        _game.TapThrough("飾る", "すべてはがす");
        _game.Press(Key.Escape);
        _game.Idle();
        Assert.Equal(3, Decorations.Count);
        _game.TapThrough("飾る", "すべてはがす", "できあがり");
        Assert.Equal((0, 0), (Decorations.Count, Profile.ProfileDecorations.Count));
    }

    [Fact]
    public void Decorations_that_reach_below_the_picker_can_still_be_removed()
    {
        OpenCard();
        _game.TapThrough("飾る", "ユニット");
        Pick(0);
        var unit = Assert.Single(Decorations);
        var from = Middle(unit.Object);
        // Moves the unit sideways first, then taps its delete handle there; the card is empty only
        // if the tap gets through to the handle.
        _game.Drag(from, from + new Vector2(450, 0));
        _game.Save("wide-unit");
        _game.Tap(unit.Object.FindDeep("Delete")!);
        Assert.Empty(Decorations);
    }

    [Fact]
    public void The_pickers_filter_narrows_the_seals_and_the_back_key_only_cancels_it()
    {
        OpenCard();
        _game.TapThrough("飾る", "シール");
        var picker = _game.Get<ProfileDecorationItemListDialogModel>();
        var all = Volumes();
        // With a single volume in the list, the filter could not be seen to narrow anything.
        Assert.True(all.Count > 1);

        _game.TapThrough("絞る", "SSR");
        _game.Save("picker-filter");
        // Escape closes only the filter: the editor's confirming button is still in sight, and the
        // SSR choice has not been kept.
        _game.Press(Key.Escape);
        _game.Idle();
        Assert.True(_game.Sees("できあがり"));
        Assert.Empty(_game.Get<FilterSortModel>().CurrentProfileFilterSortSetting!.SelectedFilters);

        _game.TapThrough("絞る");
        // Scrolls the filter's choices, so that the one for volume 2 can be tapped.
        _game.Drag(new Vector2(1400, 360), new Vector2(1400, 720));
        _game.Run(1.5);
        _game.TapThrough("2弾", "決定");
        Assert.Equal([2], Volumes());
        Pick(0);
        Assert.Equal(2, Assert.IsType<SealMaster>(Decorations[0].CurrentDecoration.TargetMaster).Volume);

        // Asks the picker's model afresh on each call. The cast holds only while the seals are the
        // current kind; another tab's items would make it throw.
        List<int> Volumes() =>
            [
                .. picker
                    .GetProfileDecorationListItems(picker.CurrentKind)
                    .Items.Select(entry => ((SealMaster)entry.DecorationItemData!).Volume)
                    .Distinct(),
            ];
    }

    [Fact]
    public void Of_two_quick_backgrounds_the_second_stays_whole()
    {
        OpenCard();
        var (card, backgrounds) = (_game.Find<ProfileCardView>(), server.World.Rows<ProfileBackgroundMaster>());
        // Both updates are started before either is awaited, so the first may finish late and must
        // not paint over the second.
        _game.Wait(Task.WhenAll(card.UpdateBackgroundImages(backgrounds[1]), card.UpdateBackgroundImages(backgrounds[2])));
        var shown = card.Object.GetAllInChildren<Image>().Select(image => image.Sprite?.Texture).OfType<Texture>().ToList();
        Assert.Equal(5, shown.Count);
        // Each texture must belong to the second background and still be loaded; cleaning up after
        // the first must not take away what the second shows.
        Assert.All(shown, texture => Assert.True(!texture.IsGone && texture.Name.Contains(backgrounds[2].AssetName), texture.Name));
    }

    [Fact]
    public void A_comment_keeps_its_spaces()
    {
        OpenCard();
        _game.TapThrough("ひとこと");
        // Types into the focused field instead of using Write, which would bypass the keys. The
        // text holds an ordinary space as well as a full-width one.
        _game.Tap(_game.Find<View.InputDialogView>().Object.GetInChildren<TextField>()!.Object);
        _game.Type("good morning　みんな");
        _game.TapThrough("決定");
        Assert.Equal("good morning　みんな", Profile.Comment);
    }

    [Fact]
    public void A_card_opens_from_a_ranking()
    {
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Menu")!);
        _game.Idle();
        _game.TapThrough("ランキング");
        _game.Run(1);
        _game.Save("ranking");
        var icons = _game.Dialogs.AllDisplayDialogs[^1].GetAllInChildren<PlayerIconPresenter>();
        // Sorts by height on the screen, since the order of the children needn't be that of the
        // rows.
        _game.Tap(icons.OrderByDescending(icon => icon.Place.Position.Y).ElementAt(2).Object); // the first two are the player's own
        _game.Idle();
        var other = _game.Get<ProfileModel>().OtherProfile!;
        Assert.NotEqual(Profile.DisplayId, other.DisplayId);
        Assert.Contains(_game.Find<ProfileDialogView>().Object.GetAllInChildren<Label>(), label => label.Text == other.PlayerName);
        // The player's own card was emptied at the start, so decorations here belong to the other
        // player.
        Assert.NotEmpty(Decorations);
    }

    [Fact]
    public void A_full_card_takes_no_more_and_a_refused_decoration_is_removed()
    {
        OpenCard();
        _game.TapThrough("飾る", "その他");
        // Pick lets the game settle after each tap, so that all fifteen count. The sixteenth is
        // tapped directly, because its message has to be waited for.
        for (var i = 0; i < 15; i++)
            Pick(0);
        _game.Tap(_game.Find<DecorationListItemIconPresenter>().Object);
        _game.UntilSeen("15個まで");
        _game.Tap(Decorations[^1].Object.FindDeep("Delete")!);
        Assert.Equal(14, Decorations.Count);

        _game.Tolerate("UpdateDecorations Failed");
        // Takes the logos away on the server only, so the client still offers its fourteen and the
        // refusal comes when they are saved. The log message this causes is announced beforehand.
        _game.OnServer(player => player.Get<BelongingsSection>().Logos.Clear());
        _game.TapThrough("できあがり", "OK");
        Assert.Empty(Decorations);
        Assert.Equal(_game.Get<ProfileModel>().GetOtherItemCodes(), _game.Get<BadgesSaveModel>().ProfileOtherItemCodes);
    }

    [Fact]
    public void A_double_click_adds_one_decoration()
    {
        OpenCard();
        _game.TapThrough("飾る", "その他");
        // Compares with the count before the click, so the test doesn't depend on what is already
        // on the card.
        var count = Decorations.Count;
        _game.DoubleClick(_game.Find<DecorationListItemIconPresenter>().Object);
        Assert.Equal(count + 1, Decorations.Count);
    }

    [Fact]
    public void Favourites_are_chosen_and_asked_about_only_when_changed()
    {
        _game.Tap(_game.Find<Presenter.Home.MyProfileIconPresenter>().Object);
        _game.Idle();
        Choose(item => item is Data.DTO.UnitDTO { Variation: UnitEnum.VARIATION.GUARDIAN });
        _game.Save("unit");
        _game.TapThrough("決定", "勲章");
        Assert.Equal(UnitEnum.VARIATION.GUARDIAN, Profile.FavoriteUnitVariation);
        // The variation is chosen for the profile alone; the player's units must keep theirs.
        Assert.All(_game.Get<UnitModel>().Units, unit => Assert.Equal(UnitEnum.VARIATION.ORIGINAL, unit.Variation));
        _game.Run(.6);
        _game.Save("frame");
        // Takes the frame off, hence the empty frame code below. Frame and title are still unsaved
        // when the dialog is closed, so it asks, and the answer yes saves them both.
        _game.TapThrough("外す", "称号");
        Choose(item => item is Data.DTO.TitleDTO { TitleCode: "title_0004" });
        _game.Save("title");
        _game.TapThrough("閉じる", "はい");
        Assert.Equal(("", "title_0004"), (Profile.IconFrameCode, Profile.TitleCode));
        Assert.False(_game.Dialogs.IsShowAnyDialog());

        _game.Tap(_game.Find<Presenter.Home.MyProfileIconPresenter>().Object);
        _game.Idle();
        // Takes the first unit in the list and closes. No question may come up, for it would leave
        // a dialog open and fail the last check.
        Choose(item => item is Data.DTO.UnitDTO);
        _game.TapThrough("閉じる");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void A_neighbours_card_opens_from_the_chat_and_stays_theirs()
    {
        const string words = "わたしの カードを みてね";
        var chat = _game.Get<MessageModel>();
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        // The client has to be listening before the message is said, so that it arrives as live
        // chat and not with the older ones.
        _game.Until(() => chat is { IsListening: true, Messages.Count: > 0 }, "what was said before");
        // Players of other tests may have posted there too, and their cards are bare.
        server
            .Get<ChatHall>()
            .Find(chat.CurrentFayeChannel!.Channel, chat.CurrentChatRoom!.Code)!
            .Say(ChatHall.Message(Rivals.All[0].Card(server.World), server.Now, words));
        _game.UntilSeen(words);
        _game.Idle();
        _game.Save("chat");
        var message = _game
            .Find<View.ChatMessagesView>()
            .Object.GetAllInChildren<ChatMessageChildPresenter>()
            .Single(message => message.Object.GetAllInChildren<Label>().Any(label => label.Text == words));
        _game.Tap(message.Object.GetInChildren<PlayerIconPresenter>()!.Object);
        _game.Idle();
        // Changes the player's own comment while the other card is open; it must not appear there,
        // nor may the buttons for editing.
        _game.Wait(_game.Get<ProfileModel>().UpdateComment("わたしの ひとこと"));
        _game.Idle();
        _game.Save("other");

        var other = _game.Get<ProfileModel>().OtherProfile!;
        Assert.True(_game.Sees(other.PlayerName) && _game.Sees($"{other.PowerRank} 位") && other.PowerRank > 0);
        Assert.DoesNotContain(_game.Texts(), text => text is "わたしの ひとこと" or "飾る" or "名前" or "画像にする" or "コピー");
        // Waited for, since the decorations may arrive after the card's texts.
        _game.Until(() => Decorations.Count >= 4, "the card's decorations");
    }
}
