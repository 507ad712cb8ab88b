/*
 * Pages through a list of enemies with two arrow buttons. Initialize and Turn set the current
 * index and start UpdateEnemy, which fades the old contents out, swaps the texts and the picture,
 * and fades the new contents in. These runs can overlap when the player clicks quickly, so each
 * one renews the shared token source, and a run whose token is cancelled leaves the rest to the
 * newer one.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Shows one enemy at a time, with its picture and description.</summary>
public sealed class EnemyDetailDialogView : DialogView
{
    const float FadeTime = .12f;

    readonly Image _enemyIconImage = new() { TakesHits = false };
    readonly Label _enemyNameLabel = Ui.Text(Type.Heading with { Size = 42 }, align: TextAlign.MiddleLeft);
    readonly Label _enemyDescriptionLabel = Ui.Text(Type.Body, align: TextAlign.TopLeft);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _leftArrowButton = Ui.IconButton(Sign.Back, Act.Secondary, 84);
    readonly CustomButton _rightArrowButton = Ui.IconButton(Sign.Next, Act.Secondary, 84);
    readonly CustomScrollRect _descriptionScroll;
    /// <summary>
    /// Starts invisible, so the empty labels aren't seen before the first enemy is ready.
    /// </summary>
    readonly CanvasGroup _contentsCanvasGroup = new() { Alpha = 0 };
    IReadOnlyList<EnemyUnitMaster> _enemyUnitMasters = [];
    CancellationTokenSource? _cancellationTokenSource;
    /// <summary>
    /// Moves at once on a click, while the contents on screen follow after the fade.
    /// </summary>
    int _currentIndex;

    public EnemyDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _leftArrowButton.SeTypeValue = _rightArrowButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        _leftArrowButton.Place.Pin(0, .5f).At(32, 60);
        _rightArrowButton.Place.Pin(1, .5f).At(-32, 60);
        _leftArrowButton.Clicked.Subscribe(_ => Turn(-1));
        _rightArrowButton.Clicked.Subscribe(_ => Turn(1));
        _descriptionScroll = Ui.Scroll(Ui.Column(_enemyDescriptionLabel.FillAcross()));
        var contents = new SceneObject("Contents").Put(
            _enemyIconImage.Spot(140, 84, 300, 300),
            _enemyNameLabel.Spot(480, 84, 600, 64),
            _descriptionScroll.Spot(480, 164, 600, 220)
        );
        contents.Add(_contentsCanvasGroup);
        contents.Place.Stretch();
        Body(Ui.Dialog("敵の情報", 1220, 590, Ui.Buttons(_closeButton)).Put(contents, _leftArrowButton, _rightArrowButton));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(IReadOnlyList<EnemyUnitMaster> enemyUnitMasters, int firstIndex)
    {
        (_enemyUnitMasters, _currentIndex) = (enemyUnitMasters, firstIndex);
        UpdateEnemy(firstIndex).Forget();
    }

    void Turn(int by)
    {
        // No range check is made here: the arrows are disabled at both ends of the list.
        _currentIndex += by;
        UpdateEnemy(_currentIndex).Forget();
    }

    /// <summary>A new page replaces one that is still loading.</summary>
    async Task UpdateEnemy(int index)
    {
        // Set before the first await, so the arrows match the new index even while the page is
        // still fading. With 3 enemies, index 2 disables the right arrow and index 0 the left one.
        _leftArrowButton.Interactable = _currentIndex > 0;
        _rightArrowButton.Interactable = _currentIndex + 1 < _enemyUnitMasters.Count;
        // Covers an empty list, where index 0 is already out of range; the contents then stay as
        // they are.
        if (index < 0 || index >= _enemyUnitMasters.Count)
            return;
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        // The first page has nothing to fade out, as the alpha is still 0. A result of true means
        // that the fade was cancelled, and the texts must then be left to the newer run.
        if (_contentsCanvasGroup.Alpha > 0 && await Fade(0, token))
            return;
        var enemy = _enemyUnitMasters[index];
        (_enemyNameLabel.Text, _enemyDescriptionLabel.Text) = (enemy.Name, enemy.Description);
        // Returns to the top, since the player may have scrolled down in the previous description.
        _descriptionScroll.NormalizedPosition = new(0, 1);
        await SetImage(_enemyIconImage, enemy.IconName, cancellation: token);
        // The fade-in waits for the picture, so texts and picture appear together. A cancelled run
        // mustn't start it, or it would compete with the fade of the newer run.
        if (!token.IsCancellationRequested)
            await Fade(1, token);
    }

    /// <summary>
    /// Gives true if the token was cancelled before the fade ended, instead of throwing.
    /// </summary>
    Task<bool> Fade(float to, CancellationToken token) =>
        _contentsCanvasGroup.FadeTo(to, FadeTime).Unscaled().With(this).ToTask(token).OrCancelled();
}
