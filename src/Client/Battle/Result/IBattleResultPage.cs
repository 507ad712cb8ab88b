namespace Tarvo.Presenter.Battle;

/// <summary>A dialog that belongs to the result: a repetition can be stopped while only such dialogs are open.</summary>
public interface IBattleResultPage;
