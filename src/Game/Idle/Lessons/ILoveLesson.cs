namespace Encore.Game.DadaZererazo;

/// <summary>The step of the lesson that hands out the first hearts itself. Served fans drop nothing before it is over.</summary>
public interface ILoveLesson
{
    bool IsFinished { get; }
}
