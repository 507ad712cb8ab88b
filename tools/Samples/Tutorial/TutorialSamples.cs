/*
 * Registers the tutorial's talking guide, on either side and with either mask, and its message
 * dialogs. The dialogs only pair a shared template with different messages. Talk puts a button on
 * its own object when constructed, adds the guide and the focus to the scene when started, and
 * then plays the appearance in Show.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

sealed class TutorialSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("tutorial-talk", static () => new Talk(Position.LEFT));
        Samples.Add("tutorial-talk-right", static () => new Talk(Position.RIGHT));
        Samples.Add("tutorial-mask-circle", static () => new Talk(Position.LEFT, EffectDetailKind.CIRCLE));
        Samples.Add("tutorial-mask-square", static () => new Talk(Position.LEFT, EffectDetailKind.SQUARE));
        // One template serves all four dialogs, and only the message differs.
        var message = ObjectTemplate.Of<SimpleMessageDialogPresenter>();
        Samples.AddDialog("tutorial-skip", message, TutorialMessages.SkipConfirm);
        Samples.AddDialog("tutorial-name-confirm", message, TutorialMessages.NameConfirm("ながいなまえです"));
        Samples.AddDialog("tutorial-download", message, TutorialMessages.DownloadConfirm("1.50GB"));
        Samples.AddDialog("tutorial-return-title", message, TutorialMessages.ReturnTitleConfirm);
    }

    /// <summary>The guide speaks, and points at a button.</summary>
    sealed class Talk : Component
    {
        readonly TutorialTalkView _view = new();
        readonly TutorialFocus _focus = new();
        /// <summary>
        /// The same instance is attached to the button and later passed to Focus and SetMask; that
        /// is how the pointer finds the button.
        /// </summary>
        readonly TutorialObject _target = new(STATE.PARTY_EDIT);
        readonly Position _side;
        readonly EffectDetailKind _mask;

        public Talk(Position side, EffectDetailKind mask = EffectDetailKind.NONE)
        {
            (_side, _mask) = (side, mask);
            Place.Stretch();
            var button = Ui.Primary("出発", Sign.Flag, 56).With(_target).OnScreen(1400, 850, 424, 172, LayoutAlign.LowerRight);
            this.Put(Ui.Backdrop(Land.Meadow, 5), button);
        }

        protected override void OnStarted()
        {
            // The view and the focus go into an object of their own in the scene, not under this
            // component. This waits for OnStarted because a scene is needed, and the constructor
            // has none to rely on.
            Object.Scene!.Place(new SceneObject("Tutorial").Put(_view, _focus));
            Show().Forget();
        }

        async Task Show()
        {
            // The left side gets the first figure, and any other side the second.
            var (slot, figure) = (_view.NavigatorSets[0], _side == Position.LEFT ? "unit_sd_unit_0001" : "unit_sd_unit_0002");
            // Everything below waits for the figure to load, so the guide does not start to appear
            // with an empty slot.
            slot.SetFigure(await _view.LoadPrefabAsset(figure + "_Control"), figure);
            _view.ShowBlackTapGuard();
            _view.SetMessage(
                "とても長い名前の案内人",
                "ながいなまえですさん、だね。\nとても長いせりふは、ふきだしのはしで折り返して、三行めに入ります。"
            );
            _view.SetMessagePosition(_side);
            // The shade, the figure and the message box are all given this one sequence, with the
            // shade starting at 0, so their timing is set against each other.
            var sequence = new Sequence().Insert(0, _view.FadeShade(1)).With(this);
            slot.Play(sequence, slot.AppearanceNavigatorSetting(isMascot: false, _side));
            _view.OpenMessage(sequence, true);
            // The focus is set first; a mask is added on the same target only if the sample asked
            // for one.
            _focus.Focus(_target, "PARTY_EDIT_TALK_2");
            if (_mask != EffectDetailKind.NONE)
                _focus.SetMask(_target, _mask);
        }
    }
}
