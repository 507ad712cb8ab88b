namespace Tarvo.Presenter.Battle;

/// <summary>A page of the result: the winners stay in front while only such pages are open.</summary>
public interface IBattleResultPage;
