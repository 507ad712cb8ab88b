/*
 * Drives the profile's seal dialogs and the capture notepad in a running game and reads the
 * results back from models and widgets. The seal test fills the dialog model, exchanges a seal
 * through the dialog, and then drags a widget built by hand on the same slot. xUnit makes a new
 * instance, and so a new game, for each case, which Dispose closes.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Client.Tests.Profile;

public sealed class ProfileSealTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_seal_moves_stops_at_the_border_and_turns_to_the_pointer()
    {
        var (model, seals) = (_game.Get<ProfileDialogModel>(), _game.Get<SealModel>().Seals);
        var (first, second) = (seals[0].SealCode, seals[1].SealCode);
        model.SetProfileSeals([new ProfileSealDTO(0, 0, 0, 0) { SealCode = first }, new(1, 0, 0, 0) { SealCode = second }]);
        model.InitializeProfileSeals();
        var slot = model.ProfileSeals[0];
        model.SetSelectedSeal(slot);
        _game.Dialogs.Show(null, ObjectTemplate.Of<ProfileSealSelectDialogPresenter>()).Forget();
        _game.Idle();
        Assert.Equal(first, _game.Get<SealListModel>().SelectedSeal?.SealCode);
        _game.Get<SealListModel>().SetSelectedSealByCode(second);
        _game.Tap("貼る");
        Assert.Equal([second, first], model.ProfileSeals.Select(seal => seal.SealMaster!.Code));
        // The slot object keeps its own code; the exchange shows in the order of the list, where
        // this code now stands second.
        Assert.Equal(first, slot.SealCode);

        var border = new SceneObject("Border");
        _game.Dialogs.AllDisplayDialogs[0].Put(border);
        border.Place.Sized(410, 410);
        var widget = ObjectTemplate.Of<ProfileSealPresenter>().Copy<ProfileSealPresenter>(border);
        widget.Initialize(0, slot, border.Place);
        widget.SetIsEdit(true);
        _game.Run(.5);
        var middle = border.Place.ToWorld(default);
        // A drag of 400 would go past the border, whose half width is 205; the expected X of 200
        // shows that the seal stops inside it.
        _game.Drag(middle, middle + new Vector2(400, 0), frames: 8);
        // Seen from the moved seal, the middle lies to the left, and the expected angle for that
        // is 90.
        _game.Drag(widget.Object.FindDeep("Turn")!.Place.ToWorld(default), middle);
        Assert.Equal((200, 90), (Math.Round(slot.ReservedPos.X), Math.Round(slot.ReservedAngle)));
    }

    [Theory]
    [InlineData("", 12)]
    [InlineData("1\n2\n3\n4\n5\n6\n7\n8\n9\n10\n11\n12\n13\n14\n15", 15)]
    public void The_notepad_has_a_row_for_each_line_and_at_least_twelve(string text, int rows)
    {
        _game.Get<CaptureDialogModel>().Description = text;
        _game.Dialogs.Show(_game.Get<CaptureDialogModel>()).Forget();
        _game.Idle();
        var written = _game.Find<CaptureDialogView>().Object.FindDeep("Rows")!.GetAllInChildren<Label>();
        // Blank rows join to bare line breaks, which TrimEnd removes: twelve empty rows give
        // eleven breaks and then an empty text.
        Assert.Equal((rows, text), (written.Count, string.Join('\n', written.Select(row => row.Text)).TrimEnd()));
    }
}
