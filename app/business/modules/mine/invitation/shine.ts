/** The colours of the lines that welcome someone. */
export const shine = 'linear-gradient(90deg, #b35fea, #6a5be2)'
