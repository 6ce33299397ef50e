/* The file that ran before in this browser may have left a country or a customer there. */
localStorage.clear();
sessionStorage.clear();
