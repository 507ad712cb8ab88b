namespace Tarvo.Presenter.Battle;

/// <summary>Marks a dialog as part of the result. While only such dialogs are open, the player can stop an auto battle.</summary>
public interface IBattleResultPage;
